import { gd } from '#core/gd';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { showMoney } from './amounts';

/** The player's money beside a window that takes the place of the main screen. */
export class MoneyStrip extends skinned(UIBase, 'MoneyStripSkin') {
    private updateCurrency = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.updateCurrency = showMoney(this.money_gro1, this.money_gro2);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.updateCurrency();
    }

    override update(id: number): void {
        if (id === Notif.currenciesChanged) this.redraw(this.updateCurrency);
    }

    override onResize(width: number): void {
        Object.assign(this, { x: width - mStage.safeRight - this.width, y: 0 });
    }
}
