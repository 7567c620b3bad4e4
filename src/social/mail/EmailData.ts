import type { EmailContract } from '#core/contracts/EmailContract';
import type { In, Long, MailBean } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The type of mails that are kept apart from all others. */
const MANUAL = 2;

/** The player's mails. */
export class EmailData extends DataBase implements EmailContract {
    emails: MailBean[] = [];
    baodians: MailBean[] = [];

    updateEmailInfo(record: In<36002>): void {
        const mails = record.filter(mail => mail !== null);
        this.emails = mails.filter(({ type }) => type !== MANUAL);
        this.baodians = mails.filter(({ type }) => type === MANUAL);
        this.sendNotif(Notif.mailArrived);
    }

    changeEmailInfo(record: MailBean): void {
        const list = record.type === MANUAL ? this.baodians : this.emails;
        const at = list.findIndex(({ id }) => id.equals(record.id));
        if (at >= 0) list[at] = record;
        else list.push(record);
        this.sendNotif(Notif.mailChanged);
    }

    removeEmail(id: Long): void {
        const stays = (mail: MailBean): boolean => !mail.id.equals(id);
        this.emails = this.emails.filter(stays);
        this.baodians = this.baodians.filter(stays);
        this.sendNotif(Notif.mailRemoved);
    }
}
