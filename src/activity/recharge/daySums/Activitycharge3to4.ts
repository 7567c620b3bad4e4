import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { GoalCell } from '../../goals/GoalCell';
import type { GoalStatus } from '../../goals/goalStatus';
import { DaySumsPage } from './DaySumsPage';

/** Their last reward is shown whole; of others, what it is about. */
const SHOWN_WHOLE: readonly number[] = [324003, 324004];
const TITLE_CARD = 4;
/** Of titles: a suit, or words above the head. */
const Kind = { cloth: 1, words: 2 } as const;
const [WORDS_DOWN, SCALE] = [-60, 0.8];
/** The store's tab for recharges. */
const RECHARGE = 2;

/** A day on which enough was recharged. */
class Activitycharge3to4Render extends skinned(GoalCell, 'Activitycharge3to4RenderSkin') {
    protected override readonly endsWithActivity = false;

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (this.data) this.img_day.source = `sg_word_days_${this.data.config.goal}`;
    }

    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return this.img_ylq.visible;
    }
}

/** Rewards for days with recharges, of which the last may be a title. */
export class Activitycharge3to4 extends skinned(DaySumsPage, 'Activitycharge3to4Skin') {
    private readonly sceneEffect = new UISceneEffectAnimation();
    private titleAnimation: UIPlayerAnimation | null = null;
    /** Whose title stands there. */
    private shown: Row<'title'> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = Activitycharge3to4Render;
        this.hold(() => this.clearTitle());
        this.addAutoEventListener(() => uim.show(UIType.StorePop, new UIData(undefined, RECHARGE)), this.txt_store);
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time);
    }

    protected override listSums(): readonly Row<'activitys'>[] {
        return gd.activity.charge3to4[this.actMsg.group] ?? [];
    }

    protected override countDays(): number {
        return gd.activity.getAct3to4Day(this.actMsg.id);
    }

    protected override get slots(): number {
        return SHOWN_WHOLE.includes(this.actMsg.id) ? Number.POSITIVE_INFINITY : 1;
    }

    protected override get today(): number {
        return gd.recharge.dayTotalRecharge;
    }

    protected override updateInfo(): void {
        super.updateInfo();
        this.txt_paynum.text = Lang.get('已累充{0}天', this.countDays());
    }

    protected override showLast(): void {
        super.showLast();
        this.showTitle();
    }

    private clearTitle(): void {
        this.sceneEffect.dispose();
        this.titleAnimation?.dispose();
        this.titleAnimation = null;
        this.shown = null;
    }

    /** The title that the last reward brings, worn or in the air. */
    private showTitle(): void {
        const [reward] = readCost(this.lastGoalCfg?.showReward ?? '');
        const item = cm.item[reward?.id ?? 0];
        const isCard = item?.[ITEM.useType] === TITLE_CARD;
        const title = isCard ? (cm.title[readNumbers(String(item[ITEM.useParameter]))[0] ?? 0] ?? null) : null;
        this.img_prize.visible = title === null;
        if (title === this.shown) return;
        this.clearTitle();
        this.shown = title;
        if (title?.type === Kind.words) {
            this.sceneEffect.init(this.gp_title, title.specially);
            this.sceneEffect.y = WORDS_DOWN;
        } else if (title?.type === Kind.cloth) {
            this.titleAnimation = new UIPlayerAnimation(this.gp_title);
            this.titleAnimation.showLook(gd.player.sex, title, title.zoom || SCALE);
        }
    }
}
