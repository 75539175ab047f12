/*
 * Defines the pages under /setting; those without a table carry no query at all.
 */
import { always, route } from '#app/arch/routes/route.ts'

export class SettingModuleRoute extends route('/setting') {}

/**
 * The phone_number key is written even when no number is given.
 */
export class SettingChangePhoneRoute extends route(
  '/account_manage/change_phone_binding',
  SettingModuleRoute,
  { phoneNumber: always<string>('phone_number') },
) {}

export class SettingDestroyAccountRoute extends route('/destroy_account', SettingModuleRoute) {}

export class SettingDestroyPhoneVerifyRoute extends route(
  '/destroy_phone_verify',
  SettingModuleRoute,
) {}

/**
 * The index is fixed at the number 1 and can't be set by an argument.
 */
export class SettingFeedbackRoute extends route('/feedback', SettingModuleRoute, {
  page_index: 1,
}) {}

/**
 * The value is the text 'true' and not a boolean, and the key stays in camelCase because a plain
 * row is written under its own name.
 */
export class SettingGameAccountRoute extends route('/game_account', SettingModuleRoute, {
  showPreferenceDialog: 'true',
}) {}

export class SettingProfileRoute extends route('/profile', SettingModuleRoute) {}

export class GroupPushSettingRoute extends route('/push/group', SettingModuleRoute) {}

export class SettingUpdatePwdRoute extends route('/update_pwd', SettingModuleRoute) {}
