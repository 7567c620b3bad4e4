/*
 * Shows the levels of the arts and hearts, raises the chosen art, and opens a separate window for
 * a heart. Levels and rows are read from gd.diwangHertData, while the step helpers fill in
 * attributes, cost and the raise request. A change of levels redraws the whole page, a change of
 * the bag just the costs and hints. A panel over the page tells what the summed levels of the arts
 * bring.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { KingModel } from '#net/messages/groups/KingModel';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { ART, HEART, raise, showCost, showStep, titleOf } from './step';

type Tier = Row<'diwangHeartSum'>;

const ARTS = [1, 2, 3, 4];
const HEARTS = [1, 2];
const [ACTIVE, INACTIVE, IDLE] = [TextStyle.good, TextStyle.bad, 40071];
/**
 * Key of the tier that is shown as a goal while no tier with a level above 0 has been reached.
 */
const FIRST_TIER = 2;

/** Four arts that are raised one by one, and the two hearts behind them. */
export class DiWangxinshu extends skinned(UIBase, 'DiwangxinshuSkin') {
    /**
     * The art that the details describe and btn_up raises. Redraws and refr keep it.
     */
    private choseSubType = 1;

    override myCreated(): void {
        super.myCreated();
        // The login request is skipped below the open level, so the page asks for the levels
        // itself.
        KingModel.ins().send1();
        this.onTap(() => this.showSuits(false));
        for (const art of ARTS) this.addAutoEventListener(() => this.choose(art), this.part(Group, `grp_art${art}`));
        for (const heart of HEARTS)
            this.addAutoEventListener(
                () => uim.show(UIType.DwHeart, new UIData(heart)),
                this.part(Group, `grp_heart${heart}`),
            );
        // The closure reads the choice at the time of the tap; passing the number here would fix
        // it at 1.
        this.addAutoEventListener(() => raise(ART, this.choseSubType), this.btn_up);
        // the tap that opens it reaches the page, too, which closes it
        this.addAutoEventListener(event => {
            event.stop();
            this.showSuits(true);
        }, this.btn_suit);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.diwangHertData);
        this.showSuits(false);
        this.refView();
    }

    override update(id: number): void {
        if (id === Notif.emperorHeartChanged) this.redraw(this.refView);
        else if (id === Notif.bagChanged) this.redraw(this.showNeeds);
    }

    /**
     * The heart window is a window of its own and would stay open without this page.
     */
    override closed(): void {
        super.closed();
        uim.hide(UIType.DwHeart);
    }

    private choose(art: number): void {
        this.choseSubType = art;
        this.refView();
    }

    private refView(): void {
        const { diwangHertData: arts } = gd;
        for (const art of ARTS) {
            this.part(Image, `img_chosen${art}`).visible = art === this.choseSubType;
            this.part(Label, `txt_art${art}`).text = titleOf(arts.getCfg(ART, art));
        }
        for (const heart of HEARTS) this.part(Label, `txt_heart${heart}`).text = `lv.${arts.getLv(HEART, heart)}`;
        this.txt_name.text = arts.getCfg(ART, this.choseSubType)?.name ?? '';
        showStep(this, ART, this.choseSubType);
        this.showNeeds();
    }

    /**
     * Arts and hearts are paid from the same bag, so one purchase can change the hint of any other
     * piece; all of them are checked again.
     */
    private showNeeds(): void {
        showCost(this, ART, this.choseSubType);
        for (const art of ARTS)
            this.updateHint(this.part(Image, `img_art${art}`), gd.diwangHertData.canUpOne(ART, art));
        for (const heart of HEARTS)
            this.updateHint(this.part(Image, `img_heart${heart}`), gd.diwangHertData.canUpOne(HEART, heart));
    }

    showSuits(isShown: boolean): void {
        this.gp_suit.visible = isShown;
        if (!isShown) return;
        const total = gd.diwangHertData.getAllLv(ART);
        const tiers = Object.values(cm.diwangHeartSum[ART] ?? {});
        // The last tier within the total wins, which needs rows whose lv rises with their key.
        // Arts at 4, 3, 2 and 5 make 14, so of tiers at 12 and 24 the one at 12 is taken. A
        // reached tier of level 0 counts as not active.
        const reached = tiers.filter(({ lv }) => lv <= total).at(-1);
        const isActive = Boolean(reached?.lv);
        this.txt_state.runs = Html.getHTML(
            Lang.get(isActive ? '已激活' : '未激活'),
            getCol(isActive ? ACTIVE : INACTIVE),
        );
        const shown = isActive ? reached : cm.diwangHeartSum[ART]?.[FIRST_TIER];
        this.txt_tier.runs = Html.toEle(tierText(shown, isActive ? ACTIVE : IDLE));
        // While nothing is active the first tier already stands above as the goal, so no next one
        // is looked for and its group gives up its space.
        const next = isActive ? tiers.find(({ id }) => id === reached?.nextId) : undefined;
        this.gp_nextTier.visible = this.gp_nextTier.includeInLayout = next !== undefined;
        this.txt_nextTier.runs = Html.toEle(tierText(next, IDLE));
    }
}

const tierText = (tier: Tier | undefined, style: number): string =>
    tier
        ? `${Html.str(Lang.get('心术总等级：lv.{0}', tier.lv), getCol(style))}<br>${attributesIn(tier.attribute, style)}`
        : '';
