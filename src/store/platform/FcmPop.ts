import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { PlatformManager } from '#core/PlatformManager';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const IDENTITY = 3;

/** Says why the time in the game is limited, and leads to the check of the identity. */
export class FcmPop extends skinned(PopUpBase, 'FcmPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => PlatformManager.Instance.openWindowsUrl(IDENTITY), this.btn_check);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.fcm);
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.playTimeLimitChanged) this.redraw(this.fill);
    }

    private fill(): void {
        const { statue, time, timeLangArr } = gd.fcm as typeof gd.fcm & { timeLangArr?: Record<number, number> };
        const text = timeLangArr?.[time];
        this.btn_check.visible = !statue;
        this.txt_state.text = statue ? Lang.get('您已通过认证，游戏时间不受限制。') : text ? Lang.get(text) : '';
    }
}
