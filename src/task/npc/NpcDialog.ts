import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { TextRun } from '#platform/text/TextRun';
import { PopUpBase } from '#ui/PopUpBase';
import { showItemTip } from '#ui/tips/itemTips';
import { NpcDlvAndWgItem2 } from './NpcDlvAndWgItem2';
import { teleportsOf } from './teleports';

const LINK = 50;
const CLOSES = 3;

/** An answer of the player: `type` 3 ends the talk, a recipe opens the workshop. */
interface Answer {
    txt: string;
    type?: number;
    compoundCfg?: Row<'compound'>;
}

class AnswerButton extends skinned(ItemRenderer<Answer>, 'NpcDialogSkin.list1') {
    protected override dataChanged(): void {
        this.txt.text = this.data?.txt ?? '';
    }
}

/** The window of an NPC who makes one thing from others, or who only has words and teleports. */
export class NpcDialog extends skinned(PopUpBase, 'NpcDialogSkin') {
    npcCfg = row('npc');
    private answers: readonly Answer[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list0.itemRenderer = NpcDlvAndWgItem2;
        this.list1.itemRenderer = AnswerButton;
        this.list1.onItemTap((_, { index }) => this.answer(this.answers[index]));
        this.txt_com.onLink((link, { x, y }) => {
            const [, , item = 0] = link.split('|').map(Number);
            showItemTip(GridFactory.createItemGridVo(item, null, 1), x, y);
        });
    }

    override refr(): void {
        super.refr();
        if (this.opd.data) this.npcCfg = this.opd.data as Row<'npc'>;
        const { title, depiction, param } = this.npcCfg;
        this.txt_name.text = title;
        this.txt_desc.text = depiction;
        this.list0.items = teleportsOf(this.npcCfg);
        for (const part of [this.list1, this.txt_com, this.txt_gailv]) part.visible = false;
        this.list0.visible = true;
        this.showCompound(String(param));
    }

    /** "recipe#what refuses#what agrees" */
    showCompound(text: string): void {
        if (!text) return;
        const [id, refusal = '', consent = ''] = text.split('#');
        const recipe = findRecipe(Number(id));
        if (!recipe) return ncm.err(`npc表里id${this.npcCfg.id}配的合成id${id}在compound表里没有`);
        const [product] = readCost(recipe.product);
        this.answers = [
            { txt: refusal, type: CLOSES },
            { txt: consent, compoundCfg: recipe },
        ];
        this.list1.items = this.answers;
        this.list0.visible = false;
        for (const part of [this.list1, this.txt_com, this.txt_gailv]) part.visible = true;
        this.txt_com.runs = [...joined(readCost(recipe.itemid1)), { text: ' = ' }, ...joined(product ? [product] : [])];
        this.txt_desc.text = Lang.get('合成{0}需要的材料如下', nameOf(product?.id ?? 0));
        this.txt_gailv.text = Lang.get('成功概率：{0}%', recipe.probability / 100);
    }

    private answer(answer: Answer | undefined): void {
        this.closeUI();
        const { type = 0, page2 = 0, page3 = 0 } = answer?.compoundCfg ?? {};
        if (type) uim.show(UIType.HechengPop, new UIData(undefined, 0, type, page2, page3));
    }
}

/** Of several recipes with one id the one in the last list counts. */
const findRecipe = (id: number): Row<'compound'> | undefined =>
    Object.values(cm.compound)
        .flatMap(groups => Object.values(groups))
        .flatMap(recipes => recipes.find(recipe => recipe.id === id) ?? [])
        .pop();

const nameOf = (item: number): string => String(cm.item[item]?.[ITEM.name] ?? '');

/** "sword*1 + ore*5", each a link to its tip. */
const joined = (items: readonly { id: number; count: number }[]): TextRun[] =>
    items.flatMap(({ id, count }, at) => [
        ...(at ? [{ text: ' + ' }] : []),
        {
            text: `${nameOf(id)}*${count}`,
            link: `item|${cm.item[id]?.[ITEM.kind] ?? 0}|${id}`,
            underline: true,
            color: getCol(LINK),
        },
    ]);
