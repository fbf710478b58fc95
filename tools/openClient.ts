import { readyArt } from '../art/build.ts';
import { assembleClient, buildClient } from './build.ts';
import { LatePictures } from './LatePictures.ts';

interface Opening {
  clientDir: string;
  lateFiles?: LatePictures;
}

/** The client as soon as it can show its login screen. All else is drawn behind, and first what is asked for. */
export async function openClient(): Promise<Opening> {
  if (readyArt()) return { clientDir: await buildClient() };
  const late = new LatePictures();
  const clientDir = await assembleClient('production', late.open());
  late.goOnBehind();
  return { clientDir, lateFiles: late };
}
