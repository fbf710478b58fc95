import sharp from 'sharp';

export interface Shot {
  title: string;
  picture: Buffer;
  /** Why the picture does not show what it should. */
  fault?: string;
}

/** A sheet is read without zooming: about 1500 pixels each way, with eight screens at half their size. */
const SHEET = { width: 1540, gap: 8, caption: 26 };
const SCREENS = { columns: 4, rows: 2 };

export async function contactSheets<S extends Shot>(
  all: S[],
  { columns, rows } = SCREENS,
): Promise<{ picture: Buffer; shots: S[] }[]> {
  const perSheet = columns * rows;
  const sheets = Array.from({ length: Math.ceil(all.length / perSheet) }, (_, n) =>
    all.slice(n * perSheet, (n + 1) * perSheet),
  );
  return await Promise.all(sheets.map(async (shots) => ({ picture: await layOut(shots, columns), shots })));
}

async function layOut(shots: Shot[], most: number): Promise<Buffer> {
  const { gap, caption } = SHEET;
  const screen = await sharp(shots[0].picture).metadata();
  // Fewer screens are shown larger.
  const columns = Math.min(most, shots.length);
  const width = Math.min(screen.width, Math.floor((SHEET.width - gap) / columns) - gap);
  const height = Math.round((width * screen.height) / screen.width);
  const step = { x: width + gap, y: caption + height + gap };
  const cards = shots.map(async (shot, n) => {
    const [left, top] = [gap + (n % columns) * step.x, Math.floor(n / columns) * step.y];
    return [
      { input: captionOf(shot, width), left, top },
      { input: await sharp(shot.picture).resize(width, height).toBuffer(), left, top: top + caption },
    ];
  });
  const size = { width: gap + columns * step.x, height: Math.ceil(shots.length / columns) * step.y };
  return await sharp({ create: { ...size, channels: 3, background: '#dde6ec' } })
    .composite((await Promise.all(cards)).flat())
    .png()
    .toBuffer();
}

function captionOf({ title, fault }: Shot, width: number): Buffer {
  const words = (fault ? `${title}: ${fault}` : title).replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${SHEET.caption}">` +
      `<text y="20" font-family="sans-serif" font-size="16" fill="${fault ? '#c0143c' : '#163a5c'}">${words}</text></svg>`,
  );
}
