import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { writeSetting } from '#core/writeSetting';
import { skinned } from '#kit/skins/skinned';
import { input } from '#platform/input';
import { PopUpBase } from '#ui/PopUpBase';
import { SHOW_REWARDS } from '../model/showLines';

const SECONDS = 3;
/** The tap that recycled must not close it. */
const ARMED_AFTER = 200;

/** What recycling has brought: thing -> how many. It closes by itself, or at a tap anywhere. */
export class RecoveryRewardDialog extends skinned(PopUpBase, 'RecoveryRewardDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.effect.view.blendMode = 'add';
        this.hold(this.recyCheck.onChange(isOn => this.choose(isOn)));
    }

    override refr(): void {
        super.refr();
        const gains = this.opd.data as Dict<number> | undefined;
        if (!gains) return this.closeUI();
        this.bindSubject(gd.player);
        this.txt_num.text = Object.entries(gains)
            .flatMap(([id, count]) => (cm.item[id]?.[ITEM.name] ? `${cm.item[id][ITEM.name]}  x  ${count}\n` : []))
            .join('');
        this.effect.play();
        this.later(ARMED_AFTER, () =>
            this.hold(input.on('end', touch => this.isAt(touch.x, touch.y) || this.closeUI())),
        );
        this.countSeconds();
        this.showChoice();
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.showChoice();
    }

    private countSeconds(): void {
        let time = SECONDS;
        this.txt_time.text = `(${time})`;
        this.every(1000, () => {
            this.txt_time.text = `(${time})`;
            time--;
            if (time >= 0) return;
            gd.union.sendNotif(Notif.guildAssistCallUpdated);
            this.closeUI();
        });
    }

    private showChoice(): void {
        this.recyCheck.selected = gd.player.getSetState(SHOW_REWARDS) ?? true;
    }

    private choose(isOn: boolean): void {
        writeSetting(SHOW_REWARDS, { state: isOn, value: gd.player.settingDic[SHOW_REWARDS]?.value ?? 0 });
    }
}
