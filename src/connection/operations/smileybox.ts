import { defineOperation } from '../client/graphql-operation.ts';
import {
  AllSmileyIdsDocument,
  PreloadAllSmileysDocument,
  RecentSmileysDocument,
  SmileyboxChangedDocument,
  SmileyDetailsDocument,
} from './smileybox.generated.ts';

export const smileyboxChanged = defineOperation(SmileyboxChangedDocument, ['smileyBoxEvent']);
export const recentSmileys = defineOperation(RecentSmileysDocument, ['smileybox', 'smileyList']);
export const allSmileyIds = defineOperation(AllSmileyIdsDocument, ['smileybox', 'smileyList']);
export const preloadAllSmileys = defineOperation(PreloadAllSmileysDocument, ['smileybox', 'smileyList']);
export const smileyDetails = defineOperation(SmileyDetailsDocument, ['smileybox', 'smileyDetails']);
