/*
 * Shows the player's realm with its stars, attributes now and next, and the price of the following
 * step. refr draws from gd.player and then sends a request to the server; news of the realm or the
 * bag repeats showRealm. That method also stores the price in cost, which rise reads when the
 * button is tapped, so the check uses the same price that is on display.
 */
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { careerOrFirst } from '#ui/tips/careerPart';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';

const RULES = 2812;
/** What is spent on every step. */
const PRACTICE = 96;
const [CURRENT, COMING, LINK] = [106, 50, TextStyle.good];
const SCALE = 1.44;

/** Leads the player through the realms, star by star. */
export class JingjiePanel extends skinned(UIBase, 'JingJieSkin') {
    private figure: UIPlayerAnimation | null = null;
    private readonly aura = new UISceneEffectAnimation();
    /**
     * Starts at 0, so a realm without an effect does not touch the aura at first.
     */
    private shownAura = 0;
    /** What the next step costs. */
    private cost = '';

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.txt_get.runs = Html.getHTML(Lang.get('修炼值获取'), getCol(LINK), true);
        this.addAutoEventListener(() => quickGetItem(PRACTICE), this.txt_get);
        this.addAutoEventListener(this.rise, this.btn_up);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
        this.figure?.init(gd.player, SCALE);
        this.showRealm();
        RoleModel.ins().send64();
    }

    override update(id: number): void {
        if (id === Notif.realmChanged || id === Notif.bagChanged) this.redraw(this.showRealm);
    }

    override dispose(): void {
        this.figure?.dispose();
        this.aura.dispose();
        super.dispose();
    }

    private showRealm(): void {
        const { curJingJieLevelId, career } = gd.player;
        const row = cm.jingjie[curJingJieLevelId];
        // Before the first step the id is 0 and the way begins at row 1. After that the rows are
        // linked by nextId, and a row without one leads to no next step.
        const next = curJingJieLevelId ? cm.jingjie[row?.nextId ?? 0] : cm.jingjie[1];
        // A player who has not begun borrows the title, stars and effect of the first step, so the
        // panel is not empty.
        const { maxLevel = 1, effect = 0 } = row ?? next ?? {};
        this.img_title.source = `yh_word_title_${maxLevel}`;
        this.img_digit.source = `yh_word_digit_${row?.level ?? 0}`;
        this.txt_name.text = row?.levelinfo ?? '';
        // Steps that share a maxLevel belong to one great realm, and each gets a star.
        this.list_star.items = Object.values(cm.jingjie).filter(step => step.maxLevel === maxLevel);
        // Attributes may differ by career, so both rows are narrowed to the player's own part
        // before they are formatted. A missing row gives an empty text.
        const [now, later] = [row, next].map(step => careerOrFirst(step?.attr ?? '', '&', career));
        this.cur_attr.runs = Html.toEle(attributesIn(now, CURRENT));
        this.next_attr.runs = Html.toEle(attributesIn(later, COMING));
        this.txt_none.visible = !now;
        this.txt_max.visible = !next;
        // At the end of the way there is no next row: the upgrade part disappears, txt_max takes
        // over and the price becomes empty.
        this.grp_up.visible = next !== undefined;
        this.cost = next?.costtiem ?? '';
        this.addCost(this.gp_cost, this.cost, '');
        this.updateHint(this.btn_up, gd.player.jingJieRed());
        this.showAura(effect);
    }

    private showAura(effect: number): void {
        // showRealm also runs when the bag changes, and the same effect should not start over each
        // time.
        if (effect === this.shownAura) return;
        this.shownAura = effect;
        this.aura.init(this.grp_effect, effect);
    }

    private rise(): void {
        // The request goes out only when the price can be paid. The price is empty until showRealm
        // has run.
        if (Logic.checkCostItems(this.cost, true, true, true)) RoleModel.ins().send65();
    }
}
