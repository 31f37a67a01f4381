export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Area extends Point {
  readonly width: number;
  readonly height: number;
}

/** Tolerance around the row and the card, in px. */
const SLACK = 10;

interface CardPlaces {
  /** The row that the mouse rested on when the card opened. */
  readonly row: Area;
  /** Undefined until the card is rendered. */
  readonly card: Area | undefined;
}

/** Whether the mouse is on the card, on its row, or moving from one to the other. */
export function isPointerOnCardOrPath({ row, card }: CardPlaces, previous: Point | undefined, point: Point): boolean {
  if (!card || !previous) return true;
  const isOnCard = isWithin(point.x, card.x, card.width) && isWithin(point.y, card.y, card.height);
  const isOnRow = isWithin(point.x, row.x - SLACK, row.width + SLACK) && isWithin(point.y, row.y, row.height);
  return isOnCard || isOnRow || isOnPath(card, previous, point);
}

const isWithin = (value: number, start: number, length: number) => value >= start && value <= start + length;

/** Whether the point lies between the previous one and either side of the card. */
function isOnPath({ x, y, width, height }: Area, previous: Point, point: Point): boolean {
  const start = { x: previous.x + 1, y: previous.y };
  return [x, x + width].some(edge => {
    const corners = [start, { x: edge, y: y - SLACK }, { x: edge, y: y + height + SLACK }] as const;
    return isInTriangle(corners, point);
  });
}

function isInTriangle([a, b, c]: readonly [Point, Point, Point], point: Point): boolean {
  const sides = [turn(a, b, point), turn(b, c, point), turn(c, a, point)];
  return sides.every(side => side > 0) || sides.every(side => side < 0);
}

/** Positive if the path from a over b to c turns right, 0 if it is straight. */
const turn = (a: Point, b: Point, c: Point) => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
