import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { RecycleSetting } from '#core/recycling/rules';
import { writeSetting } from '#core/writeSetting';
import { skinned } from '#kit/skins/skinned';
import type { ToggleButton } from '#kit/ToggleButton';
import { PopUpBase } from '#ui/PopUpBase';

/** Which protected equipment may be recycled after all. */
export class RecycleSettingDialog extends skinned(PopUpBase, 'RecycleSettingDialogSkin') {
    private get toggles(): [setting: number, button: ToggleButton, isOn: boolean][] {
        const { jiPinRecycleBoo, benZhiYeRecycleBoo, fuHunRecycleBoo } = gd.bag;
        return [
            [RecycleSetting.excellent, this.btn_jipin, jiPinRecycleBoo],
            [RecycleSetting.ownCareer, this.btn_benzhiye, benZhiYeRecycleBoo],
            [RecycleSetting.withGems, this.btn_fuhun, fuHunRecycleBoo],
        ];
    }

    override myCreated(): void {
        super.myCreated();
        for (const [setting, button] of this.toggles) this.hold(button.onChange(isOn => choose(setting, button, isOn)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.showFlags();
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.redraw(this.showFlags);
    }

    private showFlags(): void {
        for (const [, button, isOn] of this.toggles) button.selected = isOn;
    }
}

/** A protection ends only once the server has agreed. */
function choose(setting: number, button: ToggleButton, isOn: boolean): void {
    writeSetting(setting, { state: isOn });
    if (isOn) button.selected = false;
}
