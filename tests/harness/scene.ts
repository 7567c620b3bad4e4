import { late } from '#core/late';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from './screen';

/** For tests: a scene on a real stage, what its windows send, and what they tell as errors. */
export async function watchScene(name: string) {
    const screen = await openScreen();
    const scene = await loadScene(name);
    let place: Group | null = null;
    const sent: unknown[][] = [];
    const errors: string[] = [];
    return {
        sent,
        errors,
        /** Opens one of its states anew. */
        async show(state: string): Promise<void> {
            place?.dispose();
            place = await showScene(scene, state);
            AudioManager.Instance.isSoundMute = true;
            wire.send = (id, bytes) =>
                void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
            Object.assign(late.ncm, { err: (text: string) => errors.push(text) });
            screen.settle();
            for (const list of [sent, errors]) list.length = 0;
        },
        /** Taps the middle of a control; answers what is sent and told by that. */
        tap(control: Control): [sent: unknown[][], errors: string[]] {
            screen.frame();
            for (const list of [sent, errors]) list.length = 0;
            const { x, y } = control.toStage(control.width / 2, control.height / 2);
            screen.tap(x, y);
            screen.frame();
            return [[...sent], [...errors]];
        },
        frame: (ms?: number) => screen.frame(ms),
        settle: () => screen.settle(),
    };
}
