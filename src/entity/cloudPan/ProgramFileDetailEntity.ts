/*
 * Describes one CNC program, its content included, as a flat record in which even the file size
 * and line number are text, not numbers.
 */
import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A program for CNC machines. */
export const ProgramFileDetailEntity = entity({
  programId: text,
  programFileName: text,
  product: text,
  machine: text,
  procedure: text,
  version: text,
  remark: text,
  programContent: text,
  programStatus: text,
  lineNumber: text,
  /** Kilobytes */
  fileSize: text,
});
export type ProgramFileDetailEntity = RecordOf<typeof ProgramFileDetailEntity>;
