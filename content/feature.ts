import type { TableName } from '#core/tables/Row';
import type { FurtherMap } from './maps/further';
import type { Sample } from './tables/activities';
import type { Breed, Loot } from './tables/fighters';
import type { ItemFields } from './tables/items/item';
import type { Townsman } from './tables/npcs';
import type { Written } from './tables/table';

/** What one feature adds to the sample world's tables. */
export interface Content {
    /** Rows by table; a row replaces the one with the same keys. */
    tables?: { [N in TableName]?: Written<N> };
    /** Settings of single rules. */
    global?: Record<number, string>;
    /** Things that lie in bags. */
    things?: Record<number, ItemFields>;
    /**
     * Opens windows that are closed without content: window -> tab -> the level from which on it is open, or a condition.
     * What belongs to an event closes with it (`untilDay`), and so do its buttons.
     */
    opens?: Record<number, Record<number, number | string>>;
    /** Windows that townsfolk open: NPC -> label -> link. */
    services?: Record<number, Record<string, string>>;
    townsfolk?: readonly Townsman[];
    /** Activities whose goals the game server counts by itself. */
    activities?: Record<number, Sample>;
    /** Further maps on land that stands already; each gets its row of `map`, its cells and its pictures. */
    maps?: Record<number, FurtherMap>;
    /** Instances and maps that two townsmen offer: the drillmaster those of one player, the herald those of many. */
    trials?: Record<number, true>;
    battles?: Record<number, true>;
    breeds?: Record<number, Breed>;
    /** What monsters leave besides what they leave anyway. */
    drops?: Record<number, readonly Loot[]>;
}

/** `write` runs only when the tables are put together: by then the modules that it uses are there. */
export const content = (write: () => Content): (() => Content) => write;
