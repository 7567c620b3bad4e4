/*
 * Holds the latest list of levels for books and swords, and answers lookups by `sub`. Each record
 * replaces the whole list.
 */
import type { In } from '#core/contracts/messages';
import type { TianShuShenJianContract } from '#core/contracts/TianShuShenJianContract';
import { DataBase } from '#core/DataBase';
import { BookswordModel } from '#net/messages/groups/BookswordModel';

/** Heavenly books (1 to 4) and divine swords (5 to 8). */
export class TianShuShenJianData extends DataBase implements TianShuShenJianContract {
    private data: In<266003> = [];

    override sendLoginReq(): void {
        BookswordModel.ins().send1();
    }

    updateInfo(record: In<266003>): void {
        this.data = record;
    }

    getLevelByType(sub: number): number {
        // Entries may be null, and a `sub` that isn't listed has level 0.
        return this.data.find(entry => entry?.sub === sub)?.level ?? 0;
    }
}
