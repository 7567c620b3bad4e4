import { JiXianStoreCell } from './JiXianStoreCell';

/** One of the offers above the tabs. */
export class JiXianStoreHotCell extends JiXianStoreCell {
    static override readonly skin: string = 'JiXianStoreHotCellSkin';
}
