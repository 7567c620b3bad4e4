import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { FakevipModel } from '#net/messages/groups/FakevipModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { GoalVipPanelRender, type LevelTab } from './GoalVipPanelRender';
import { isTokenHeld, State, stateOf, suggestedLevel } from './suggestedLevel';

type Level = Row<'killVip'>;

/** The size that effects have when their row names none, and what it is here in percent. */
const [USUAL_SIZE, SHOWN] = [20, 50];
const SHORT = 49;

/** The artifact level by level: its looks, the token that unlocks it, and what it pays each day. */
export class GoalVipPanel extends skinned(UIBase, 'GoalVipPanelSkin') {
    private cfgArr: Level[] = [];
    private curTabIndex = 0;
    private readonly artifact = new UISceneEffectAnimation();
    private readonly token = new UISceneEffectAnimation();

    private get row(): Level | undefined {
        return this.cfgArr[this.curTabIndex];
    }

    private get cost(): { id: number; count: number } | undefined {
        return readCost(this.row?.store ?? '')[0];
    }

    override myCreated(): void {
        super.myCreated();
        this.list_tab.itemRenderer = GoalVipPanelRender;
        moneyTipOn(this.img_token, () => this.cost?.id ?? 0);
        this.addAutoEventListener(() => this.row && FakevipModel.ins().send8(this.row.level), this.btn_active);
        this.addAutoEventListener(() => FakevipModel.ins().send9(), this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.goalVipData, gd.bag);
        this.cfgArr = Object.values(cm.killVip)
            .filter(({ level, showCondition }) => level > 0 && Logic.checkCondition(showCondition))
            .sort((one, other) => one.level - other.level);
        const asked = Number(this.opd.args[1]) || suggestedLevel(this.cfgArr);
        this.curTabIndex = Math.max(
            0,
            this.cfgArr.findIndex(({ level }) => level === asked),
        );
        this.showAll();
        this.list_tab.reveal(this.curTabIndex);
    }

    override update(id: number): void {
        if (id === Notif.goalVipChanged || id === Notif.bagChanged) this.redraw(this.showAll);
    }

    override dispose(): void {
        this.artifact.dispose();
        this.token.dispose();
        super.dispose();
    }

    private choose(index: number): void {
        this.curTabIndex = index;
        this.showAll();
    }

    private showAll(): void {
        const suggested = suggestedLevel(this.cfgArr);
        (this.list_tab as List<LevelTab>).items = this.cfgArr.map(({ name, level }, at) => ({
            name,
            isCurrent: at === this.curTabIndex,
            hasDot: level === suggested,
            choose: () => this.choose(at),
        }));
        if (this.row) this.showLevel(this.row);
    }

    private showLevel(row: Level): void {
        const state = stateOf(row.level);
        const isNext = row.level <= 1 || stateOf(row.level - 1) !== State.locked;
        this.img_name.source = row.nameIcon;
        this.artifact.init(this.grp_effect, row.verticalDrawing, (SHOWN * (row.size || USUAL_SIZE)) / USUAL_SIZE);
        this.txt_explain.runs = Html.toEle(row.explain);
        this.grp_active.visible = state === State.locked && isNext;
        this.txt_before.visible = state === State.locked && !isNext;
        this.txt_before.text = `${Lang.get('请先激活 ')}${this.cfgArr[this.curTabIndex - 1]?.name ?? ''}`;
        this.grp_reward.visible = state !== State.locked;
        if (this.grp_active.visible) this.showToken(row);
        if (this.grp_reward.visible) this.showReward(row, state);
    }

    private showToken(row: Level): void {
        const { id = 0, count = 0 } = this.cost ?? {};
        const isHeld = isTokenHeld(row);
        const effect = cm.item[id]?.[ITEM.iconEffect] ?? 0;
        this.token.init(this.grp_token, effect);
        this.img_token.source = CommonUtils.getMoneyIcon(id);
        this.txt_token.text = String(count);
        this.txt_token.color = getCol(isHeld ? TextStyle.good : SHORT);
        this.updateHint(this.btn_active, isHeld);
    }

    private showReward(row: Level, state: number): void {
        const isWaiting = state === State.ready && gd.goalVipData.canGet();
        this.list_reward.items = BoxUtil.getItemOrBox(row.dayReward);
        this.btn_get.visible = isWaiting;
        this.updateHint(this.btn_get, isWaiting);
        this.img_got.visible = !isWaiting;
    }
}
