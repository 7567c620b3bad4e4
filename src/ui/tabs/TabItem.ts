import { Logic } from '#core/Logic';
import type { RadioGroup } from '#kit/RadioGroup';

/** What a tab button shows. */
export interface TabItem {
    /** Its place among the buttons. */
    index: number;
    group: RadioGroup;
    /** The tab that it stands for. */
    value: number;
    isSelect: boolean;
    /** Pictures of the released and the pressed button; none: the usual ones. */
    image: readonly string[];
    showDesc: string;
    name: string;
    /** False: locked, and grey. */
    open: boolean;
    enabled?: boolean;
}

/** The tabs that the player may see: one for each name that is not empty, locked ones last. `uiType`: whose tabs they are. */
export function listTabs(
    uiType: number,
    names: readonly string[],
    group: RadioGroup,
    selected: number,
    more: (tab: number) => Partial<TabItem> = () => ({}),
): TabItem[] {
    const items: TabItem[] = [];
    names.forEach((name, value) => {
        if (!name || !Logic.checkShowPageBtn(uiType, value)) return;
        const open = Logic.checkOpenLevel(uiType, value);
        const isSelect = value === selected;
        const index = items.length;
        items.push({ index, group, value, isSelect, image: [], showDesc: name, name, open, ...more(value) });
    });
    return [...items.filter(item => item.open), ...items.filter(item => !item.open)];
}
