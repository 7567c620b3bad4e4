import { JiXianStoreCell } from './JiXianStoreCell';

/** An offer of a tab that has only a few. */
export class LargeJiXianStoreCell extends JiXianStoreCell {
    static override readonly skin: string = 'LargeJiXianStoreCellSkin';
}
