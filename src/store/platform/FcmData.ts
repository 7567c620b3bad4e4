import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { FcmContract } from '#core/contracts/FcmContract';
import type { AlertDialog as Alert } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Vars } from '#core/Vars';
import { clock, type Timer } from '#platform/clock';
import { AlertDialog } from '#ui/alerts/AlertDialog';

const DELAY = 1000;

/** How long accounts without a checked identity may play, and the reminders of it. */
export class FcmData extends DataBase implements FcmContract {
    /** Exempt from the limit. */
    statue = false;
    /** The server limits the time. */
    fcmOpen = false;
    /** The last step of the time that is left. */
    time = 0;
    bindIdentityState = 0;
    isAdult = 0;
    alert: Alert | null = null;
    /** Step -> text. */
    readonly timeLangArr: Readonly<Record<number, number>> = { 1: 41, 2: 42, 3: 43, 4: 44, 5: 45, 6: 47 };
    private waiting: Timer | undefined;

    settime(stage: number): void {
        this.time = stage;
        clock.cancel(this.waiting); // the later step says all that the earlier one would
        if (stage <= 0) {
            uim.show(UIType.FcmPop);
            return;
        }
        const text = this.timeLangArr[stage];
        if (this.statue || text === undefined) return;
        this.alert?.dispose();
        this.alert = null;
        this.waiting = clock.after(DELAY, () => {
            if (this.statue) return; // checked meanwhile
            const answer = new CallBack3(this.disConnectHandler, this);
            this.alert = AlertDialog.showAlert(Lang.get(text), '提示', ['我知道了', '前往认证'], answer);
        });
    }

    disConnectHandler(answer: number): void {
        this.alert = null;
        if (AlertDialog.isAgreed(answer)) uim.show(UIType.FcmPop);
    }

    changeBindIdentityState(value: number): void {
        this.bindIdentityState = value;
        this.sendNotif(Notif.identityBindingChanged, value);
        const button = Object.values(cm.activebuttons).find(
            ({ channel }) => Boolean(channel) && Number(channel) === Vars.$channel,
        );
        if (button) GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, button.id);
    }
}
