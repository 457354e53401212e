/** What the team's row in the settings says at its end: the seats taken, or that one is a member. */
export function TeamSeats() {
  return null
}
