import type { Scene } from './scene';

const files = import.meta.glob<{ default: Scene }>('/src/**/*.scene.ts');
/** What the client needs before its windows can open; runs once, before the first scene. */
const setUps = import.meta.glob<{ default: () => void | Promise<void> }>('/src/main/gallery.ts');

const fileOf = new Map(Object.keys(files).map(file => [file.replace(/^.*\/|\.scene\.ts$/g, ''), file]));
let ready: Promise<void> | null = null;

/** All scenes by the names of their files. */
export const sceneNames: readonly string[] = [...fileOf.keys()].sort();

export async function loadScene(name: string): Promise<Scene> {
    ready ??= setUp();
    await ready;
    const load = files[fileOf.get(name) ?? ''];
    if (!load) throw new Error(`There is no scene ${name}.`);
    return (await load()).default;
}

async function setUp(): Promise<void> {
    for (const load of Object.values(setUps)) await (await load()).default();
}
