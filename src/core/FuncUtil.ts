import type { ArrayCollection } from './contracts/types';

/** Operations on lists. */
export class FuncUtil {
    static find<T>(list: readonly T[], test: (item: T, index: number) => boolean): T | null {
        return list.find(test) ?? null;
    }

    static findIndex<T>(list: readonly T[], test: (item: T, index: number) => boolean): number {
        return list.findIndex(test);
    }

    /** Makes the collection hold the list's items, and keeps the cells of positions that stay. */
    static replaceArrayCollecitonData<T>(collection: ArrayCollection<T>, list: readonly T[]): void {
        if (collection.length === 0) {
            collection.source = [...list]; // a copy: later calls change the source in place
            return;
        }
        list.forEach((item, index) => {
            if (index < collection.length) collection.replaceItemAt(item, index);
            else collection.addItem(item);
        });
        while (collection.length > list.length) collection.removeItemAt(collection.length - 1);
    }
}
