import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { PieceGroup } from './OtherRolePop_gnRender';

const range = (first: number, last: number): number[] => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** Magic treasures and soul rings; who has not opened them sees none of others. */
const GROUPS: readonly (PieceGroup & { condition: string })[] = [
    { title: 'hh_word_text_2', condition: '90015', positions: range(221, 232) },
    { title: 'hh_word_text_1', condition: '90030', positions: range(601, 606) },
];

/** Further sets of another player. */
export class OtherRolePop_gn extends skinned(UIBase, 'RolePop_gnSkin') {
    override refr(): void {
        super.refr();
        const groups = GROUPS.filter(({ condition }) => Logic.checkCondition(condition));
        this.list_items.items = groups;
        this.txt_none.visible = !groups.length;
    }
}
