import { cm } from '#core/cm';
import type { FloorsContract } from '#core/contracts/BossContract';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { isInEvent } from '#core/logic/getInstanceType';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { FirechinesedragonModel } from '#net/messages/groups/FirechinesedragonModel';
import { clock, type Timer } from '#platform/clock';

const [SECOND, PAUSE] = [1000, 1000];
const GOES_ON = 0;
const HAS_REWARD = 1;

/** Instances that are climbed floor by floor: how the present floor has ended, and where that leads. */
export class Floors implements FloorsContract {
    canGoOn = false;
    dragonFell = false;
    private hasEnded = false;
    private hasLeft = false;
    private timeUp: Timer | null = null;

    /** The player has come to another floor, or outside. */
    changed(): void {
        if (this.hasEnded) uim.offer(UIType.LunhuitaPop);
        this.forget();
        const { cfgId, createTime } = gd.arpgInst;
        if (!createTime || !isInEvent('lunhuita')) return; // the instance has not told when it began
        const end = createTime + (cm.duplicate[cfgId]?.totalTime ?? 0);
        this.timeUp = clock.after(end * SECOND - DateUtil.serverNow(), () => this.leave());
    }

    forget(): void {
        clock.cancel(this.timeUp);
        this.canGoOn = this.dragonFell = this.hasEnded = this.hasLeft = false;
    }

    /** The tower of reincarnation leads on, or out. */
    towerEnded({ state }: In<240007>): void {
        if (!isInEvent('lunhuita')) return;
        this.canGoOn = state === GOES_ON;
        this.hasEnded = !this.canGoOn;
        if (this.hasEnded) this.leave();
    }

    /** The fire dragon's cave leads on when the reward is taken, or at once. */
    dragonEnded({ duplicateId, rewardState }: In<208003>): void {
        const isHere = (): boolean => isInEvent('TAN_MI_HUOQILIN') && gd.arpgInst.cfgId === duplicateId;
        this.dragonFell = true;
        if (!isHere()) return;
        if (rewardState === HAS_REWARD) return uim.offer(UIType.ResultPop);
        ncm.err(Lang.get('当前层BOSS已被击杀，即将前往下一层！'), getCol(TextStyle.good));
        clock.after(PAUSE, () => isHere() && FirechinesedragonModel.ins().send1());
    }

    private leave(): void {
        if (!this.hasLeft && isInEvent('lunhuita')) DuplicateModel.ins().send3();
        this.hasLeft = true;
    }
}
