import { Group } from '../display/Group.ts';
import { registerWidgets } from '../skin/skin.ts';
import { BitmapLabel } from './BitmapLabel.ts';
import { Box } from './Box.ts';
import { Button, ToggleButton } from './Button.ts';
import { Component } from './Component.ts';
import { Image } from './Image.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { Label } from './Label.ts';
import { List } from './List.ts';
import { ProgressBar } from './ProgressBar.ts';
import { RadioButton } from './RadioButton.ts';
import { Scroller } from './Scroller.ts';
import { Shape } from './Shape.ts';
import { HSlider } from './Slider.ts';
import { PageStack, TabBar } from './TabBar.ts';
import { TextInput } from './TextInput.ts';

/** The kit's widgets, as skins name them. */
const kit = {
  BitmapLabel,
  Box,
  Button,
  Component,
  Group,
  HSlider,
  Image,
  ItemRenderer,
  Label,
  List,
  PageStack,
  ProgressBar,
  RadioButton,
  Scroller,
  Shape,
  TabBar,
  TextInput,
  ToggleButton,
};

registerWidgets(kit);

type Kit = typeof kit;

declare module '../skin/skin.ts' {
  interface Widgets extends Kit {}
}
