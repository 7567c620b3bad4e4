import type { Control } from '#kit/Control';
import { frame } from '#platform/frame';
import { log } from '#platform/log';

const retired = new Set<Control>();

/** Disposes of a control in the next frame: what closes a window often goes on with a word to its parts. */
export const retire = (control: Control): void => void retired.add(control);

frame.add('state', () => {
    for (const control of retired) {
        retired.delete(control);
        try {
            control.dispose();
        } catch (error) {
            log.error(error);
        }
    }
});
