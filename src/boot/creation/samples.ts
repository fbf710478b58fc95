import type { Samples } from '../../../tests/tour/sample.ts';

export const samples: Samples = {
  RoleCreate: { like: 'new', open: () => {}, stays: 'There is no game without a company.' },
  SecretaryCreateView: { like: 'unattended', open: () => {}, stays: 'There is no game without a secretary.' },
  SecretaryCreateViewSp: { noScreen: 'SecretaryCreateView with another set of pictures.' },
};
