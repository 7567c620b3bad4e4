import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Mark -> its picture: always, or with luck. */
const MARKS = [
    '',
    'activity11-sheet_json.word_challenge_label_2',
    'activity11-sheet_json.word_challenge_label_3',
] as const;

/** What may fall, and a mark. */
export interface HeavenDrop {
    item: ItemGridData;
    mark: number;
}

/** Something that the boss of the treasure heaven leaves. */
export class YuanBaoTianTangItem1 extends skinned(ItemRendererBase<HeavenDrop>, 'YuanBaoTianTangItem') {
    protected override toInitDataBase(): void {
        this.item.data = this.data?.item ?? null;
        this.img_type.source = MARKS[this.data?.mark ?? 0] ?? '';
    }
}
