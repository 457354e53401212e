/** The row and column of the six entries that make a symmetric 3 by 3 matrix, in the order in which it is kept. */
export const ENTRIES = [
  [0, 0],
  [0, 1],
  [0, 2],
  [1, 1],
  [1, 2],
  [2, 2],
] as const

/** Inverts a covariance. `floor` is added to its diagonal first, so that one flat colour can be inverted too. */
export function invert(entries: readonly number[], floor: number) {
  const [xx, xy, xz, yy, yz, zz] = [
    entries[0]! + floor,
    entries[1]!,
    entries[2]!,
    entries[3]! + floor,
    entries[4]!,
    entries[5]! + floor,
  ]
  const cofactors = [
    yy * zz - yz * yz,
    xz * yz - xy * zz,
    xy * yz - xz * yy,
    xx * zz - xz * xz,
    xy * xz - xx * yz,
    xx * yy - xy * xy,
  ]
  const determinant = xx * cofactors[0]! + xy * cofactors[1]! + xz * cofactors[2]!
  return { inverse: cofactors.map((cofactor) => cofactor / determinant), determinant }
}

export function multiply(
  matrix: readonly number[],
  x: number,
  y: number,
  z: number,
): [number, number, number] {
  return [
    matrix[0]! * x + matrix[1]! * y + matrix[2]! * z,
    matrix[1]! * x + matrix[3]! * y + matrix[4]! * z,
    matrix[2]! * x + matrix[4]! * y + matrix[5]! * z,
  ]
}
