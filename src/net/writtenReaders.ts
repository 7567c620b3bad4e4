import type { WrittenReaders } from './messages/layout';

/** The readers that were written for this build; none in tools, and wherever nobody wrote them. */
export function writtenReaders(): WrittenReaders {
    try {
        const files = import.meta.glob<WrittenReaders>('/.cache/messages/readers.js', {
            eager: true,
            import: 'default',
        });
        return Object.values(files)[0] ?? {};
    } catch {
        return {}; // only Vite knows `glob`
    }
}
