import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { returnDelay } from '#core/returnDelay';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { type BossState, type FieldBoss, stateOf } from './fieldBosses';

const [HERE, AWAY] = [TextStyle.good, TextStyle.bad];
const HIDDEN_FOR = 30 * 60_000;
/** The one map whose name is told beside the place. */
const NAMED_MAP = 260131;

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
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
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
        const state = stateOf(boss);
        const returns = boss.tells === 'return';
        const here = Lang.get('已刷新');
        const isDead = state !== undefined && (returns ? state.diedAt > 0 : state.diedAt >= 0);
        this.img_hasDie.visible = isDead && !returns;
        this.txt_state.text = state && !isDead ? here + (boss.tells === 'place' ? placeOf(boss, state) : '') : '';
        this.txt_state.color = getCol(HERE);
        if (!isDead || !returns) return;
        const back = state.diedAt + returnDelay(cm.getMonsterConfig(boss.monsterId)?.reliveDelay ?? 0);
        this.stop = this.countDown(back / 1000, left => {
            this.txt_state.text = left > 0 ? DateUtil.getTimeStrHMS(left) : here;
            this.txt_state.color = getCol(left > 0 ? AWAY : HERE);
        });
    }
}

/** Where a boss stands is told half an hour after it has come. */
function placeOf({ mapId }: FieldBoss, { x, y, since }: BossState): string {
    const isTold = x && y && (!since || since + HIDDEN_FOR <= DateUtil.serverNow());
    return (isTold ? `(${x},${y})` : '') + (mapId === NAMED_MAP ? `(${cm.map[mapId]?.name ?? ''})` : '');
}
