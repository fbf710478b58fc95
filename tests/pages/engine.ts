import { Container } from '../../src/engine/display/Container.ts';
import { Group } from '../../src/engine/display/Group.ts';
import { Rect } from '../../src/engine/geometry.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { Label } from '../../src/engine/kit/Label.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { Shape } from '../../src/engine/kit/Shape.ts';
import { painter } from '../../src/engine/painter.ts';
import type { PixiPainter } from '../../src/engine/pixi/PixiPainter.ts';
import { Screen } from '../../src/engine/platform/Screen.ts';
import { startEngine } from '../../src/engine/platform/startEngine.ts';
import { textField } from '../../src/engine/platform/TextField.ts';
import { VideoSurface } from '../../src/engine/platform/VideoSurface.ts';
import { joinPictures } from '../../src/engine/resource/joinPictures.ts';
import { Resources, resources } from '../../src/engine/resource/Resources.ts';
import { Texture, TextureSource } from '../../src/engine/resource/Texture.ts';
import { SoundChannel, sounds } from '../../src/engine/sound/Sounds.ts';
import { clock } from '../../src/engine/time/Clock.ts';

const stage = await startEngine({ holder: document.getElementById('stage')! });

const canvas = (width: number, height: number): HTMLCanvasElement =>
  Object.assign(document.createElement('canvas'), { width, height });

/** A picture made on the spot: one colour, with the given part left transparent. */
function paint(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): Texture {
  const painted = canvas(width, height);
  draw(painted.getContext('2d')!);
  const source = new TextureSource(painter().upload(painted, width, height), width, height);
  return new Texture(source, new Rect(0, 0, width, height), width, height);
}

/** The address of a sound file with nothing to hear: 8 bits, 8 kHz. */
function silence(seconds: number): string {
  const length = seconds * 8000;
  const bytes = new Uint8Array(44 + length).fill(128);
  const view = new DataView(bytes.buffer);
  const word = (at: number, text: string) => [...text].forEach((c, i) => view.setUint8(at + i, c.charCodeAt(0)));
  word(0, 'RIFF');
  view.setUint32(4, 36 + length, true);
  word(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint32(20, 0x00010001, true);
  view.setUint32(24, 8000, true);
  view.setUint32(28, 8000, true);
  view.setUint32(32, 0x00080001, true);
  word(36, 'data');
  view.setUint32(40, length, true);
  return URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }));
}

/** What a test in the browser works with. */
const engine = {
  stage,
  painter: painter() as PixiPainter,
  canvas,
  paint,
  silence,
  clock,
  resources,
  sounds,
  textField,
  joinPictures,
  Box,
  Container,
  Group,
  Image,
  Label,
  Rect,
  Resources,
  Screen,
  Scroller,
  Shape,
  SoundChannel,
  VideoSurface,
  Texture,
  TextureSource,
};

declare global {
  var engine: EnginePage;
}
type EnginePage = typeof engine;
globalThis.engine = engine;
