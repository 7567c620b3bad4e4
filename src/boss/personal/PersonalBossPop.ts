import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { standIn } from '../lists/monsterStage';
import { AWAY, HERE } from '../lists/respawn';
import { firstNumber } from '../model/monsters';
import { personalBosses } from '../model/personalBosses';

type Instance = Row<'duplicate'>;

/** What changes how often, and whether, a boss can be fought. */
const NEWS: readonly number[] = [
    Notif.personalBossListChanged,
    Notif.challengeCountsChanged,
    Notif.levelChanged,
    Notif.bagChanged,
];

/** Who waits in an instance, by the table of bosses. */
const monsterIn = ({ id }: Instance): Row<'monster'> | null =>
    cm.getMonsterConfig(firstNumber(Object.values(cm.bossTiaoZhan).find(row => row.duplicateid === id)?.showid));

const countOf = ({ id }: Instance): number => gd.boss.dupCountData[id] ?? 0;
const canEnter = (instance: Instance): boolean => countOf(instance) > 0 && Logic.checkCondition(instance.condition);

/** A boss that the player meets alone, and how often today. */
class BossRow extends skinned(ItemRenderer<Instance>, 'PersonalBossSkin.bossList') {
    protected override dataChanged(): void {
        const { data } = this;
        const monster = data && monsterIn(data);
        if (!data || !monster) return;
        this.img_head.source = ResUrl.url(monster.head, ResKind.head);
        this.txt_name.text = monster.name;
        this.txt_level.text = Lang.get('等级：{0}', monster.showLevel);
        this.txt_num.text = Lang.get('剩余{0}次', countOf(data));
        this.txt_num.color = getCol(canEnter(data) ? HERE : AWAY);
    }
}

/** Bosses that a player meets alone, a few times a day. */
export class PersonalBossPop extends skinned(PopUpBase, 'PersonalBossSkin') {
    /** True: the first one that can be fought is chosen. */
    private firstIndex = true;
    private nowInfo: Instance | null = null;
    private readonly animation = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.bossList.itemRenderer = BossRow;
        this.hold(
            this.bossList.onItemTap(instance => {
                this.firstIndex = false;
                this.choose(instance as Instance);
            }),
        );
        this.addAutoEventListener(this.enter, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss, gd.bag, gd.player);
        this.firstIndex = true;
        this.nowInfo = null;
        this.showInfo();
        for (const { id } of personalBosses()) DuplicateModel.ins().send44(id);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showInfo);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    private showInfo(): void {
        const all = personalBosses();
        const shown = this.firstIndex ? all.find(canEnter) : this.nowInfo;
        this.bossList.items = all;
        const chosen = shown ?? all[0];
        if (!chosen) return;
        const isOther = chosen !== this.nowInfo;
        this.choose(chosen);
        if (isOther) this.bossList.reveal(all.indexOf(chosen), 100); // else the player may be looking around
    }

    private choose(instance: Instance): void {
        this.nowInfo = instance;
        this.bossList.selectedIndex = this.bossList.items.getItemIndex(instance);
        const monster = monsterIn(instance);
        standIn(this.model_gro, this.animation, monster?.id ?? 0);
        this.txt_name.text = monster?.name ?? instance.showName;
        this.txt_condition.text = Logic.checkCondition(instance.condition)
            ? ''
            : (Logic.getConditionRow(instance.condition)?.txt ?? '');
        this.txt_num.text = Lang.get('剩余挑战次数：{0}', countOf(instance));
        this.reward_list.items = BoxUtil.getBoxList(Number(instance.showRewards)) ?? [];
    }

    private enter(): void {
        const { nowInfo } = this;
        if (!nowInfo) return;
        if (countOf(nowInfo) <= 0) {
            ncm.err(Lang.get('剩余挑战次数不足'));
            return;
        }
        if (!Logic.checkCondition(nowInfo.condition, true)) return;
        DuplicateModel.ins().send2(nowInfo.id);
        this.closeUI();
    }
}
