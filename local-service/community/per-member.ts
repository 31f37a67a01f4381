import type { Member } from './member.ts';

/** Stores a record for each member. It is created on first access. */
export class PerMember<Record> {
  private readonly records = new Map<Member, Record>();

  constructor(private readonly create: (member: Member) => Record) {}

  of(member: Member): Record {
    let record = this.records.get(member);
    if (!record) {
      record = this.create(member);
      this.records.set(member, record);
    }
    return record;
  }

  set(member: Member, record: Record): void {
    this.records.set(member, record);
  }
}
