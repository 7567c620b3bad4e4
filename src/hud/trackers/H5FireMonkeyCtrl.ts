import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import type { TextRun } from '#platform/text/TextRun';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { eventClock } from './eventClock';

const [EVENT, WAVES, OVER] = [4, 6, 7];
const [NAMES, WAIT] = [TextStyle.good, TextStyle.plain];
const CARRIED = '说明：每波幻象死士中仅有一个携带八卦生门线索';
const CHASED = '说明：击杀八卦生门线索拥有者，抢夺幸运大奖！';

/** Follows the waves of phantoms, and who holds the clue that one of them carried. */
export class H5FireMonkeyCtrl extends skinned(UIBase, 'H5FireMonkeyCtrlSkin') {
    private stopWave = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.chase, this.txt_time);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss);
        eventClock(this, this.txt_a_time, EVENT);
        this.showWave();
    }

    override update(id: number): void {
        if (id === Notif.fireMonkeyChanged) this.redraw(this.showWave);
    }

    private showWave(): void {
        this.stopWave();
        const { fireMonkeyInfo: info } = gd.boss;
        if (!info) return;
        const write = (state: string, time: TextRun | null, hint: string): void => {
            this.txt_hou.text = Lang.get(state);
            this.txt_time.visible = time !== null;
            if (time) this.txt_time.runs = [time];
            this.txt_tips.text = Lang.get(hint);
        };
        this.txt_bo.text = Lang.get('当前波次：{0}/{1}', Math.min(info.wave || 1, WAVES), WAVES);
        const name = { text: Lang.get('追击{0}', info.skillOwner), color: getCol(NAMES), underline: true };
        const over = { text: Lang.get('八卦阵活动已结束'), color: getCol(WAIT) };
        if (info.wave === OVER) write('真·幻象死士已被击杀', over, CHASED);
        else if (info.nextWaveTime > DateUtil.serverNow() / 1000) {
            write('下一波幻象死士刷新时间：', { text: '', color: getCol(WAIT) }, CARRIED);
            this.stopWave = clockLine(this, this.txt_time, info.nextWaveTime, {
                style: WAIT,
                after: '',
                ended: () => this.showWave(),
            });
        } else if (info.buffOwner.isZero()) write('真·幻象死士尚未被击杀', null, CARRIED);
        else write('真·幻象死士已被击杀', name, CHASED);
    }

    /** Goes after whoever holds the clue. */
    private chase(): void {
        const owner = gd.boss.fireMonkeyInfo?.buffOwner;
        if (!owner || owner.isZero()) return;
        if (owner.equals(gd.player.uid)) ncm.err(Lang.get('您是当前的拥有者'));
        else DuplicateModel.ins().send63();
    }
}
