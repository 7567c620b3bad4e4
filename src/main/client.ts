export class Main {}
