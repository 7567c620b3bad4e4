import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type BossRow, Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { showReturn } from './respawn';

const PLAIN = 249;

/** A boss in a list: who it is, how many live, and when the fallen ones are back. */
export class BossChallengeRender extends skinned(ItemRendererBase<BossRow>, 'BossChallengeRenderSkin') {
    /** Categories whose bosses are single ones: their return is counted down. */
    protected readonly timed: readonly number[] = [Category.world];
    /** What it says of those that are there. */
    protected readonly here: string = 'BOSS已复活';
    /** How it writes a boss's level, and the time until he is back. */
    protected readonly level: string = '等级：{0}';
    protected readonly away: string = '复活：';
    private stopCounting = (): void => {};

    protected override toInitUIInfo(): void {
        this.bindSubject(gd.xuanShang);
    }

    override update(id: number): void {
        if (id === Notif.bossRespawnTimesChanged && this.data) this.redraw(this.showTime);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const monster = cm.getMonsterConfig(firstNumber(data?.showid));
        if (!data || !monster) return;
        const { allNumData, shoulingtopdic } = gd.xuanShang;
        const counts = this.timed.includes(data.type1) ? undefined : allNumData[data.type];
        this.img_numBg.visible = this.txt_num.visible = counts !== undefined;
        this.txt_num.text = counts ? `${counts.liveCount}/${counts.totalCount}` : '';
        this.txt_name.text = monster.name;
        this.txt_level.text = Lang.get(this.level, monster.showLevel);
        this.img_head.source = ResUrl.url(monster.head, ResKind.head);
        this.img_top.visible = Boolean(shoulingtopdic[data.type]);
        this.showTime();
    }

    private showTime(): void {
        const { data, txt_time } = this;
        this.stopCounting();
        const monsterId = firstNumber(data?.showid);
        if (data && this.timed.includes(data.type1)) {
            this.stopCounting = showReturn(this, txt_time, monsterId, this.away, this.here);
            return;
        }
        const minutes = gd.xuanShang.getRelTime(cm.getMonsterConfig(monsterId)?.reliveDelay ?? 0);
        txt_time.text = Lang.get('复活时间：{0}分钟', minutes);
        txt_time.color = getCol(PLAIN);
    }
}
