import type { Entity } from '#core/contracts/types';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { gameArea } from '#ui/gameArea';
import { UIBase } from '#ui/UIBase';
import type { BloodView } from './BloodView';
import { BossBloodView } from './BossBloodView';
import { PlayerBloodView } from './PlayerBloodView';

const PLAYER = 6;
/** Room for the buttons of activities at the upper edge, or for the camps' monsters in their melee. */
const TOP = { usual: 98, melee: 166 };

/** The head of whom the player has selected, in the middle below the upper edge: a bar for monsters, another one for players. */
export class BloodMainView extends UIBase {
    private bar: BloodView | null = null;

    override refr(): void {
        super.refr();
        this.setinfo(this.opd.data as Entity | undefined);
    }

    override closed(): void {
        super.closed();
        this.bar?.hide();
    }

    /** Shows another entity; none empties the head. */
    setinfo(entity?: Entity): void {
        const Bar = entity?.entityType === PLAYER ? PlayerBloodView : BossBloodView;
        if (!(this.bar instanceof Bar)) {
            this.bar?.dispose();
            this.bar = this.addChild(new Bar());
        }
        this.bar.visible = entity !== undefined;
        if (!entity) return this.bar.hide();
        if (!this.bar.inView) this.bar.show();
        this.bar.setselect(entity);
    }

    /** Puts it in its place. */
    setresize({ width, height } = gameArea()): void {
        const y = uim.getUI(UIType.ZhenYingLuanDouTitle) ? TOP.melee : TOP.usual;
        Object.assign(this, { x: Math.floor((width - (this.bar?.width ?? 0)) / 2), y });
        this.bar?.onResize(width, height - y);
    }

    override onResize(width: number, height: number): void {
        this.setresize({ width, height });
    }
}
