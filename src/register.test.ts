import { expect, test } from 'vitest';
import { classByName } from './lumo.ts';
import { jsonData } from './net/ProtoBuilder.ts';
import './register.ts';

test('a class is registered whatever its first letter; a function with a small one is not', () => {
  expect(['jsonData', 'runEach'].map(classByName)).toEqual([jsonData, undefined]);
});
