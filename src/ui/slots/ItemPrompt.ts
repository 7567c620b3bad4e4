import { Capability } from '#core/Capability';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { baseLayer } from '#core/MainLayer';
import { mStage } from '#core/mStage';
import { UILayer } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import type { ScrollingLabel } from '#kit/ScrollingLabel';
import { needs } from '#kit/skins/skinned';
import { Easing } from '#platform/tween';
import { gameArea } from '../gameArea';
import { UIBase } from '../UIBase';
import type { BagEquipRender } from './BagEquipRender';

interface Parts {
    item: BagEquipRender;
    txt_name: ScrollingLabel;
    txt_time: Label;
    btn_sure: Button;
    btn_close: Button;
}

/** Below this level prompts act by themselves. */
const HELPED_LEVEL = 11401;
const SECONDS = 3;
const SLIDE = 300;
/** Room that the prompts leave at the right edge: for the skill keys, or for the desktop's buttons. */
const [TOUCH_EDGE, MOUSE_EDGE] = [108, 84];

/** Base of the small prompts at the right edge that offer to use or wear something new. */
export abstract class ItemPrompt extends needs<Parts>()(UIBase) {
    entry: BagItem | null = null;
    /** Seconds until it acts by itself. */
    protected time = 0;
    private stopClock = (): void => {};

    override myCreated(): void {
        super.myCreated();
        const [, gap] = this.txt_name.children;
        if (gap) gap.visible = false; // black until a long name has scrolled through it
        this.addAutoEventListener(() => this.accept(), this.btn_sure);
        this.addAutoEventListener(() => this.preDis(), this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.every(1000, () => this.close());
        this.showTime();
    }

    /** Brings it onto the screen. */
    showSelf(): void {
        baseLayer.getLayerByUIType(UILayer.offers).addChild(this);
        this.show();
        const { width, height } = gameArea();
        this.onResize(width, height);
        const { x } = this;
        this.x = width;
        this.tween<Control>(this).to({ x }, SLIDE, Easing.Quadratic.Out);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        const edge = Capability.mobileUI ? TOUCH_EDGE : MOUSE_EDGE;
        this.x = width - mStage.safeRight - this.width - edge;
        this.y = (height - this.height) / 2 + (Capability.mobileUI ? 30 : 0);
    }

    /** Does what it offers. */
    protected abstract act(): void;

    /** Whether the offer still stands. */
    isStillDue(): boolean {
        return this.entry !== null && gd.bag.bagDic[this.entry.lid.toString()] !== undefined;
    }

    /** The thing may have gone meanwhile. */
    protected close(): void {
        if (!this.isStillDue()) this.preDis();
    }

    protected accept(): void {
        this.act();
        this.preDis();
    }

    protected showName(row: Row<'item'>, inColour: boolean): void {
        const { label } = this.txt_name;
        this.txt_name.text = row[ITEM.name];
        if (inColour) label.color = getCol(row[ITEM.nameStyle]);
    }

    /** Counts down for new players, then acts. */
    protected showTime(): void {
        this.stopClock();
        this.txt_time.text = '';
        if (gd.player.level >= globalNumber(HELPED_LEVEL)) return;
        this.time = SECONDS;
        const tick = (): void => {
            this.txt_time.text = `(${this.time})`;
            if (this.time === 0) this.accept();
            this.time--;
        };
        tick();
        this.stopClock = this.every(1000, tick);
    }
}
