import { skinned } from '#kit/skins/skinned';
import { MapButton } from './MapButton';

/** Map -> the pictures with its name and its grade. */
const PICTURES: Readonly<Record<number, readonly [name: string, mark: string]>> = {
    160001: ['word_tulu_2', ''],
    160002: ['word_tulu_3', 'word_label_tulu_1'],
    160003: ['word_tulu_4', 'word_label_tulu_2'],
    160004: ['word_tulu_5', 'word_label_tulu_3'],
    160005: ['word_tulu_6', 'word_label_tulu_4'],
};

/** A map of the handbook; most have their names as pictures. */
export class BookBossMapBtn extends skinned(MapButton, 'BookBossMapBtnSkin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const [name = '', mark = ''] = PICTURES[this.data?.id ?? 0] ?? [];
        this.img_name.source = name;
        this.img_mark.source = mark;
        this.label_name.visible = !name;
    }
}
