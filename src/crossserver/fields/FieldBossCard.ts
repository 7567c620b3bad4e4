import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { type FieldBoss, fellAt } from './fieldBosses';

const [HERE, AWAY] = [4013, 4012];
const SHOWN = 3;

/** A boss of a battlefield: how it looks, whether it stands there, and what it leaves. */
export class FieldBossCard extends skinned(ItemRendererBase<FieldBoss>, 'BossFieldSkin.list_boss') {
    private readonly figure = new UIMonsterAnimation();
    private shown = 0;
    private stop = (): void => {};

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { monsterId, reward } = data;
        this.txt_name.text = cm.getMonsterConfig(monsterId)?.name ?? '';
        this.list_reward.items = BoxUtil.getItemOrBox(reward).slice(0, SHOWN);
        if (monsterId !== this.shown) {
            this.shown = monsterId;
            this.figure.init(this.grp_effect, monsterId, Action.stand, DirectionType.DOWN);
        }
        this.showState(data);
    }

    protected override destroy(): void {
        this.figure.dispose();
    }

    private showState(boss: FieldBoss): void {
        this.stop();
        const died = fellAt(boss);
        this.img_hasDie.visible = Boolean(died) && !boss.counts;
        this.txt_state.text = died === 0 ? Lang.get('已刷新') : '';
        this.txt_state.color = getCol(HERE);
        if (!died || !boss.counts) return;
        const back = died + Number(cm.getMonsterConfig(boss.monsterId)?.reliveDelay ?? 0);
        this.stop = this.countDown(back / 1000, left => {
            this.txt_state.text = left > 0 ? DateUtil.getTimeStrHMS(left) : Lang.get('已刷新');
            this.txt_state.color = getCol(left > 0 ? AWAY : HERE);
        });
    }
}
