export interface Point {
  x: number;
  y: number;
}

export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.x + this.width && y < this.y + this.height;
  }

  overlaps({ x, y, right, bottom }: Rect): boolean {
    return x < this.right && y < this.bottom && right > this.x && bottom > this.y;
  }
}

/** Affine map of the plane: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export class Matrix {
  constructor(
    readonly a = 1,
    readonly b = 0,
    readonly c = 0,
    readonly d = 1,
    readonly tx = 0,
    readonly ty = 0,
  ) {}

  apply(x: number, y: number): Point {
    return { x: this.a * x + this.c * y + this.tx, y: this.b * x + this.d * y + this.ty };
  }

  applyInverse(x: number, y: number): Point {
    const { a, b, c, d, tx, ty } = this;
    const det = a * d - b * c;
    // Something scaled to nothing has no inside: every point falls outside it.
    if (det === 0) return { x: Infinity, y: Infinity };
    const [dx, dy] = [x - tx, y - ty];
    return { x: (d * dx - c * dy) / det, y: (a * dy - b * dx) / det };
  }

  /** First `inner`, then this. */
  times(inner: Matrix): Matrix {
    const { a, b, c, d, tx, ty } = this;
    return new Matrix(
      a * inner.a + c * inner.b,
      b * inner.a + d * inner.b,
      a * inner.c + c * inner.d,
      b * inner.c + d * inner.d,
      a * inner.tx + c * inner.ty + tx,
      b * inner.tx + d * inner.ty + ty,
    );
  }

  /** The upright rectangle around the mapped one. */
  bounds(x: number, y: number, width: number, height: number): Rect {
    const one = this.apply(x, y);
    const two = this.apply(x + width, y);
    const three = this.apply(x, y + height);
    const four = this.apply(x + width, y + height);
    const left = Math.min(one.x, two.x, three.x, four.x);
    const top = Math.min(one.y, two.y, three.y, four.y);
    const right = Math.max(one.x, two.x, three.x, four.x);
    const bottom = Math.max(one.y, two.y, three.y, four.y);
    return new Rect(left, top, right - left, bottom - top);
  }
}
