import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.fuli`. */
export interface FuliContract extends DataBase {
    showInviteCodeBtn: number;
    needinviteCode: number;
    inviteCode: string;

    changeInviteCode(value: string): void;
}
