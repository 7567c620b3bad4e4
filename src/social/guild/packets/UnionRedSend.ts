/*
 * Lets red bags fall over the stage: refr schedules COUNT drops at random moments within LATEST,
 * and drop gives a bag its place, tilt and tween.
 */
import { VekGame } from '#core/VekGame';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { Easing } from '#platform/tween';
import { UIBase } from '#ui/UIBase';

const COUNT = 20;
const [WIDTH, HEIGHT] = [1334, 71];
const FALLS = 5000;
const LATEST = 1000;
const TURN = 360;

/** A shower of red bags for whoever has given one; it ends with the last of them. */
export class UnionRedSend extends skinned(UIBase, 'UnionRedSendSkin') {
    override refr(): void {
        super.refr();
        // Removes bags of an earlier shower, so that a new one begins empty.
        this.grp_bags.disposeChildren();
        for (let bag = 1; bag <= COUNT; bag++) this.later(Math.random() * LATEST, () => this.drop(bag === COUNT));
    }

    private drop(isLast: boolean): void {
        const bag = this.grp_bags.addChild(new Image('bg_red_bag5'));
        // Starts above the upper edge and ends below the lower one. On a stage 750 high, y runs
        // from -71 to 821.
        Object.assign(bag, { x: Math.random() * WIDTH, y: -HEIGHT, rotation: Math.random() * TURN });
        this.tween(bag)
            .to(
                { y: VekGame.Instance.getStageHeight() + HEIGHT, rotation: Math.random() * TURN },
                FALLS,
                Easing.Linear.None,
            )
            .call(() => {
                if (isLast) this.closeUI();
            });
    }
}
