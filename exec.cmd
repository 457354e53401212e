@rem `npm start` begins with `exec`, so that a signal stops the server and not only its shell. Windows lacks the command.
@%*
