import type { Image } from '#kit/Image';
import type { UIBase } from '#ui/UIBase';

const [TUMBLES, TUMBLE, REST] = [15, 100, 700];
const FACES = 6;
/** Degrees from one picture to the next. */
const TURN = 47;

/** Lets a die tumble, and come to rest on a number. `pictures`: what the names of its faces begin with. Answers what stops it. */
export function rollDie(view: UIBase, die: Image, pictures: string, number: number, end: () => void): () => void {
    let left = TUMBLES;
    let stop = view.every(TUMBLE, () => {
        left--;
        die.source = `${pictures}${left > 0 ? 1 + ((number + left * 2) % FACES) : number}`;
        die.rotation = left * TURN;
        if (left > 0) return;
        stop();
        view.tween(die).to({ scaleX: 1.35, scaleY: 1.35 }, 120).to({ scaleX: 1, scaleY: 1 }, 180);
        stop = view.later(REST, end);
    });
    return () => stop();
}
