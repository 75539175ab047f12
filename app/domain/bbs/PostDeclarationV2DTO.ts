import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** Where a post says that it comes from. */
export class PostDeclarationV2DTO extends record({
  intrasiteSourceLinkId: text('intrasite_source_link_id'),
  /** Run by a tap on the declaration. */
  intrasiteSourceProtocol: text('intrasite_source_protocol'),
  contentSourceDesc: text('content_source_desc'),
  topDeclarationDesc: text('top_declaration_desc'),
  /** Shown by a tap when there is no message to run. */
  sourceFaqDesc: text('source_faq_desc'),
}) {}
