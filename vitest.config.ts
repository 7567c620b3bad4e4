import { defineConfig } from 'vitest/config';
export default defineConfig({
    test: {
        include: ['{src,practice,content,tools,tests}/**/*.test.ts'],
        environment: 'node',
        pool: 'threads',
        setupFiles: ['./tests/setup.ts'],
    },
});
