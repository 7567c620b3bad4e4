/*
 * Holds map, defence and ranking records for a siege, each from its own message, plus a donation
 * record that can't be null.
 */
import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.kuafusbk`. */
export interface KuafuSbkContract extends DataBase {
    kfSbkMapInfo: In<146002> | null;
    kfSbkDefenceInfo: In<146003> | null;
    kfSbkInfo: In<146004> | null;
    /**
     * This and the next two fields share the element type of leaderBean but are nullable one by
     * one, so fewer than three leaders can be represented.
     */
    kfSbkLeaderBean: NonNullable<In<146004>['leaderBean'][number]> | null;
    kfSbkSecondBean: NonNullable<In<146004>['leaderBean'][number]> | null;
    kfSbkThirdBean: NonNullable<In<146004>['leaderBean'][number]> | null;
    unionName: string;
    resShaChengJuanXianInfoMessage: In<234003>;

    getJuanXianBuff(): number;
    updateDefenceSiegeInfo(record: In<146003>): void;
    updateMapPanelInfo(record: In<146002>): void;
    updateSbkPanelInfo(record: In<146004>): void;
    updateShaChengJuanXian(record: In<234003>): void;
}
