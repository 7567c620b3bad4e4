import { H5DuplicateCtrl } from './H5DuplicateCtrl';

/** Follows the instance to which a treasure map has led. */
export class H5CbtBossInstanceCtrl extends H5DuplicateCtrl {}
