/*
 * Offers a fixed set of levels as buttons and reports the tapped one through a signal. It starts
 * hidden; its owner shows it, and a tap on a level hides it again.
 */
import { Lang } from '#core/Lang';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { tiles } from '#kit/layouts';
import { Signal } from '#kit/Signal';

/** From which level on guilds take somebody in. */
const LEVELS = [1, 5, 10, 20, 30, 40, 50, 60];

/** Levels to choose from; a tap on one takes it and closes the choice. */
export class LevelChoice extends Group {
    private readonly chosen = new Signal<number>();

    constructor() {
        super();
        const back = Object.assign(new Image('panel_small'), { left: 0, right: 0, top: 0, bottom: 0 });
        this.addChild(back).touchEnabled = true;
        const buttons = this.addChild(new Group());
        // Eight levels in four columns make two rows.
        buttons.layout = tiles({ columns: 4, gapX: 8, gapY: 8 });
        Object.assign(buttons, { horizontalCenter: 0, verticalCenter: 0 });
        for (const level of LEVELS) {
            const button = Object.assign(new Button('btn_bronze_s', `${level}${Lang.get('级')}`), {
                width: 72,
                height: 42,
            });
            button.caption.size = 18;
            buttons.addChild(button).onTap(() => {
                // Hidden before the signal goes out, so listeners already find the choice closed.
                this.visible = false;
                this.chosen.send(level);
            });
        }
        this.visible = false;
    }

    /**
     * Returns the function that removes the listener again; owners pass it to hold.
     */
    onChoose(chosen: (level: number) => void): () => void {
        return this.chosen.add(chosen);
    }
}
