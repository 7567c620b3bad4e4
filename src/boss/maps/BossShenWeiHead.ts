import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { HERE } from '../lists/respawn';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { CLOSED } from './BossMapPanel';

/** A boss of the chosen map, and when it is back there. */
export interface Head {
    row: BossRow;
    /** In ms; 0: it lives; nothing: nobody knows. */
    backAt: number | undefined;
}

const [STEP, MINUTE] = [100, 60_000];

/** The head of a boss, with the minutes until it is back. */
export class BossShenWeiHead extends skinned(ItemRendererBase<Head>, 'BossShenWeiHeadSkin') {
    private stopCounting = (): void => {};

    protected override toInitDataBase(): void {
        const monster = cm.getMonsterConfig(firstNumber(this.data?.row.showid));
        this.img_head.source = monster ? ResUrl.url(monster.head, ResKind.head) : '';
        this.stopCounting();
        if (this.updateTime()) this.stopCounting = this.every(STEP, () => this.updateTime() || this.stopCounting());
    }

    /** Answers whether there is time to wait. */
    private updateTime(): boolean {
        const backAt = this.data?.backAt;
        const left = (backAt ?? 0) - DateUtil.serverNow();
        const { label_message } = this;
        this.imgBg.visible = backAt !== undefined;
        if (backAt === undefined) label_message.text = '';
        else label_message.text = left > 0 ? Lang.get('复活：{0}分钟', Math.ceil(left / MINUTE)) : Lang.get('已刷新');
        label_message.color = getCol(left > 0 ? CLOSED : HERE);
        return left > 0;
    }
}
