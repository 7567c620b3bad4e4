/*
 * Shows funds on tabs, where a tab of the gift type swaps the list of days for a single reward to
 * claim. Opening the page runs `showTime`, `opened` and `updateInfo` in this order, while choosing
 * a tab or receiving news runs just `updateInfo`. So the title and background stay those of the
 * first tab, and whatever differs between gift and fund has to be set in `updateInfo`.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { claimGoal } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';
import { ActivityTianShiTouZiRender } from './ActivityTianShiTouZiRender';
import { FundPage } from './FundPage';
import { dayState, type FundDay } from './fundDays';

const FREE_GIFT = 1005;
const PICTURES = 69;
const TITLE_EFFECT = 93368;
/** Show types with a world of their own, and with other pictures. */
const [WORLD, PLAIN] = [100205, 20134];

/** Show type -> its title, where the row has no picture. */
const TITLES: Readonly<Record<number, string>> = {
    100202: 'word_investment_4',
    100203: 'word_juhui_1',
    [WORLD]: 'word_investment_11',
    100213: 'word_investment_5',
};
/** Activities of the last one with titles of their own. */
const OWN_TITLES: Readonly<Record<number, string>> = {
    30009: 'word_investment_4',
    31006: 'word_investmentTouzi1',
    31007: 'word_investmentTouzi1',
    31008: 'word_investmentTouzi1',
};

/** Funds for money; one of its tabs can be a free gift. */
export class ActivityTouZiHaoli extends skinned(FundPage, 'ActivityTouZiHaoliSkin') {
    /**
     * One effect serves the page as long as it lives: `showGift` starts it, and leaving the gift's
     * tab disposes of it.
     */
    private readonly effect = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.touzi_list.itemRenderer = ActivityTianShiTouZiRender;
        this.addAutoEventListener(this.claimGift, this.btn_get);
    }

    override updateInfo(): void {
        const isGift = this.actMsg.activityType === FREE_GIFT;
        this.free_bg.visible = this.group_reward.visible = isGift;
        this.touzi_list.visible = !isGift;
        // Draws the tabs and hands the days to `showDays`, for a gift too if it has any; its list
        // is just hidden.
        super.updateInfo();
        if (isGift) this.showGift();
        else this.effect.dispose();
    }

    protected override showTime(): void {
        // On opening, `actMsg` is still the activity's own row here, so the first fund has to come
        // from `actMsgArr`. The own row counts when no fund is shown.
        const row = this.actMsgArr[0] ?? this.actMsg;
        const texts = { prefix: '', ended: '投资时间已结束', end: this.ended };
        this.passTime = this.showTimeLeft(this.txt_time, texts, row) === 0;
    }

    protected override opened(): void {
        const { id, showType, picture } = this.actMsg;
        const isPlain = showType === PLAIN && !picture;
        this.group_shijieben.visible = showType === WORLD && !picture;
        this.img_title.visible = this.img_bg.visible = !isPlain;
        this.img_title_1.visible = this.img_bg_1.visible = isPlain;
        // A picture of the row wins over both tables. Without one, show type 100213 first looks up
        // its id: 31006 gets `word_investmentTouzi1`, an id not in the table `word_investment_5`.
        // Other show types look up 0, which has no entry, and so go by `TITLES`.
        if (picture) this.showPictures({ free: this.img_free, other: this.img_title }, PICTURES);
        else this.img_title.source = OWN_TITLES[showType === 100213 ? id : 0] ?? TITLES[showType] ?? '';
        // Reads the title's source, so it has to come after the title is set.
        this.head_face.named = !isPlain && !this.img_title.source;
    }

    protected override get days() {
        return this.touzi_list;
    }

    /** Claimable ones first. */
    protected override showDays(days: FundDay[]): void {
        // Claimable days rank 0, all others 1, and the day decides among equals. If 2 and 4 of
        // four days are claimable, the order is 2, 4, 1, 3. The given array itself is sorted.
        const rank = (day: FundDay): number => Number(dayState(day) !== 1);
        this.touzi_list.items = days.sort((a, b) => rank(a) - rank(b) || a.cfg.day - b.cfg.day);
    }

    private showGift(): void {
        this.showPictures({ free: this.img_free }, PICTURES);
        const { id, group } = this.actMsg;
        this.list_reward.items = BoxUtil.getItemOrBox(goalsOf(id)[0]?.showReward ?? '');
        this.effect.init(this.group_title, TITLE_EFFECT);
        // At 0 the button is there but disabled, at 1 it has a red dot, and at 2 `img_ylq` takes
        // its place.
        const state = gd.activity.getTzNewBean(group, id)?.[0]?.rewardState;
        this.img_red.visible = state === 1;
        this.btn_get.visible = state !== 2;
        this.btn_get.enabled = state !== 0;
        this.img_ylq.visible = state === 2;
    }

    private claimGift(): void {
        // Claims the same first goal whose reward `showGift` displays; without a goal a tap does
        // nothing.
        const [gift] = goalsOf(this.actMsg.id);
        if (gift) claimGoal(gift);
    }
}
