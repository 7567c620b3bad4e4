import { gd } from '#core/gd';
import type { Button } from '#kit/Button';
import { MapModel } from '#net/messages/groups/MapModel';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

/** In the order of the buttons. */
const MODES = [4, 0, 1, 2, 3, 7, 8] as const;
const STEP = 40;

/** Whom the player strikes: one button shows the mode, its list comes and goes button by button. */
export class FightModes {
    isShowMSBtns = false;
    msBtns: readonly Button[] = [];
    private msBtnTimer: (() => void) | null = null;

    constructor(private readonly bar: H5HomeUIDownCtrl) {}

    initMS(): void {
        const { btn_ms4, btn_ms0, btn_ms1, btn_ms2, btn_ms3, btn_ms7, btn_ms8 } = this.bar;
        this.msBtns = [btn_ms4, btn_ms0, btn_ms1, btn_ms2, btn_ms3, btn_ms7, btn_ms8];
        this.msBtns.forEach((button, index) => {
            button.name = `${MODES[index]}ms`;
            button.visible = false;
            button.onTap(() => this.onChangeMS(Number.parseInt(button.name, 10)));
        });
        this.bar.rect_outside.onTap(() => this.onChangeMSTween());
    }

    /** The mode has changed. */
    updateMS(): void {
        const { fightModel } = gd.arpgInst;
        this.bar.btn_ms.source = `icon_fightmodel_${fightModel}`;
        for (const button of this.msBtns) button.state = button.name === `${fightModel}ms` ? 'down' : 'up';
    }

    onChangeMSTween(): void {
        this.isShowMSBtns = !this.isShowMSBtns;
        this.bar.rect_outside.visible = this.isShowMSBtns; // a tap beside them closes them
        if (this.isShowMSBtns) this.bar.raise(); // above the activity buttons, which come to the front with their box
        this.msBtnTimer?.();
        this.msBtnTimer = this.bar.every(STEP, () => this.setOneMSBtnVisible());
    }

    /** Asks for the mode; it shows when the server has changed it. */
    onChangeMS(mode: number): void {
        MapModel.ins().send29(mode);
        this.onChangeMSTween();
    }

    /** The last one that is away comes first; the first one that is there goes first. */
    private setOneMSBtnVisible(): void {
        const next = this.isShowMSBtns
            ? [...this.msBtns].reverse().find(({ visible }) => !visible)
            : this.msBtns.find(({ visible }) => visible);
        if (next) next.visible = this.isShowMSBtns;
        else this.msBtnTimer?.();
    }
}
