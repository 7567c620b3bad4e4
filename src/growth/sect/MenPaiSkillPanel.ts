/*
 * Shows the sect's skills in a list with the details of the chosen one, and sends the request to
 * raise it. The chosen group is the only state kept here; levels, rows and the check of costs come
 * from gd.sectSkill. Opening the page, a tap in the list and changes of skills or bag all end in
 * showSkills, which draws everything anew from that group. A successful raise therefore shows once
 * the notification arrives, not at the tap.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { SectskillModel } from '#net/messages/groups/SectskillModel';
import { UIBase } from '#ui/UIBase';
import { NEXT, NOW } from '../shared/attributes';
import { iconOf, MenPaiSkillBtn, nameOf } from './MenPaiSkillBtn';

type Level = Row<'menpaiskill'>;

/** Learns and raises the skills that the sect teaches. */
export class MenPaiSkillPanel extends skinned(UIBase, 'MenPaiSkillPanelSkin') {
    private selectGroup = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = MenPaiSkillBtn;
        this.hold((this.list_item as List<Level>).onItemTap(({ group }) => this.choose(group)));
        this.addAutoEventListener(this.learn, this.btn_up);
        SectskillModel.ins().send1();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.sectSkill, gd.bag);
        // Each refresh goes back to the first skill in the shown order. With an empty table the
        // group is 0.
        this.choose(listSkills()[0]?.group ?? 0);
    }

    override update(id: number): void {
        // The bag matters too: what it holds decides whether the next level can be paid, and so
        // the hints.
        if (id === Notif.sectSkillsChanged || id === Notif.bagChanged) this.redraw(this.showSkills);
    }

    private choose(group: number): void {
        this.selectGroup = group;
        this.showSkills();
    }

    private showSkills(): void {
        const { selectGroup } = this;
        const skills = listSkills();
        this.list_item.items = skills;
        // Looks the group up in the new list, since the choice is kept as a group and not as a
        // position. If no skill has it, the index is -1.
        this.list_item.selectedIndex = skills.findIndex(({ group }) => group === selectGroup);
        const first = gd.sectSkill.getCfg(selectGroup, 1);
        const level = gd.sectSkill.getLevel(selectGroup);
        // At level 2 these are the rows of levels 2 and 3. A missing row is null: without `row`
        // the current effect stays blank, without `next` the maximum is shown and the upgrade part
        // hidden.
        const [row, next] = [level, level + 1].map(one => gd.sectSkill.getCfg(selectGroup, one));
        this.img_icon.source = first ? iconOf(first) : '';
        this.txt_name.text = first ? nameOf(first) : '';
        this.txt_lv.text = Lang.get('当前技能等级:{0}级', level);
        this.txt_now.runs = Html.toEle(row ? effectOf(row) : '');
        this.txt_next.runs = Html.toEle(next ? effectOf(next) : '');
        this.txt_none.visible = !level;
        this.txt_max.visible = !next;
        this.grp_up.visible = Boolean(next);
        const cost = next?.need;
        this.addCost(this.gp_cost, cost);
        this.updateHint(this.btn_up, gd.sectSkill.canLevelUp(selectGroup));
    }

    private learn(): void {
        const { selectGroup } = this;
        const next = gd.sectSkill.getCfg(selectGroup, gd.sectSkill.getLevel(selectGroup) + 1);
        // Only the first price of the cost text is looked at. After the last level there is no
        // next row and the text is empty; without a price the tap ends silently.
        const [price] = readCost(next?.need ?? '');
        if (!price) return;
        if (gd.sectSkill.canLevelUp(selectGroup)) SectskillModel.ins().send3(selectGroup);
        else ncm.err(`${Lang.get('需要')}${cm.item[price.id]?.[ITEM.plainName] ?? ''}*${price.count}`);
    }
}

/** All skills by their first level, in the order in which they are shown. */
const listSkills = (): Level[] =>
    Object.values(cm.menpaiskill)
        .flatMap(levels => levels[1] ?? [])
        .sort((a, b) => a.index - b.index);

/** Some levels say in words what they do for a career. */
function effectOf({ text1, text2, text3, att }: Level): string {
    // Career 1 takes text1, career 2 text2. `||` also passes over an empty text, so that the level
    // then shows its attributes instead.
    return (
        [text1, text2, text3][gd.player.career - 1] ||
        CommonUtils.getAttrByDisplay3(att, true, getCol(NOW), getCol(NEXT))
    );
}
