import { chromium, type Browser } from 'playwright-core';
import { findChromium } from '../../tools/chromium.ts';

/** A real Chromium without a window. It draws in software, so every machine gives the same pictures. */
export async function openBrowser(): Promise<Browser> {
  return await chromium.launch({
    executablePath: findChromium(),
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
  });
}

let shared: Promise<Browser> | undefined;

/** One for all journeys that a worker plays after each other: starting it, and making its shaders, takes seconds. */
export async function sharedBrowser(): Promise<Browser> {
  if (!(await shared)?.isConnected()) shared = openBrowser();
  return await shared!;
}
