/**
 * The work of a change whose call carries more than was changed. The rest is read just before, so that no old value of
 * this page undoes what another device has saved meanwhile.
 */
export const overFresh =
  <Whole extends object, Answer>(read: () => Promise<Whole>, save: (whole: Whole) => Promise<Answer>) =>
  async (changed: Partial<Whole>) =>
    save({ ...(await read()), ...changed })
