import type { Row } from '#core/tables/Row';
import type { GridData } from './types';

/** The tip beside the pointer. */
export interface TipsManagerContract {
    init(): void;
    /** Data by kind: 0 text, 1 item, 2 skill id, 4 equipment, 5 four texts. */
    showTips(
        kind: number,
        data?: string | number | string[] | GridData | { itemId: number; config: Row<'item'> } | null,
        from?: number,
        x?: number,
        y?: number,
        depth?: number,
        outsideWidth?: number,
    ): void;
    closeTip(): void;
    clickCloseTip(arm: boolean): void;
}
