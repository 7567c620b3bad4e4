/*
 * Keeps two lists of one mail type; changes and removals don't name a list, so the implementation
 * must work out which is meant.
 */
import type { DataBase } from '#core/DataBase';
import type { In, Long, MailBean } from './messages';

/** What other code asks of `gd.email`. */
export interface EmailContract extends DataBase {
    emails: MailBean[];
    baodians: MailBean[];

    changeEmailInfo(record: MailBean): void;
    removeEmail(value: Long): void;
    updateEmailInfo(record: In<36002>): void;
}
