import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,practice,art,tools,content,data}/**/*.test.{ts,tsx}'],
    environment: 'node',
  },
});
