import passwordIcon from 'assets/images/home/password.svg';
import phoneIcon from 'assets/images/home/phone.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { S } from '@/resources/S';
import { DvTextFiled, type TextFieldProps } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import style from './AccountField.module.css';

interface Props extends TextFieldProps {
  icon: string;
  before?: ComponentChildren;
  after?: ComponentChildren;
}

/** A line of the forms that lead into the app: a picture, the field, and what stands beside it. */
export const AccountField = ({ icon, before, after, ...field }: Props) => (
  <div class={style.row}>
    <DvIcon src={icon} />
    {before}
    <DvTextFiled {...field} class={style.field} />
    {after}
  </div>
);

/** The number by which the user is known. */
export const PhoneField = (props: Omit<Props, 'icon'>) => (
  <AccountField
    {...props}
    icon={phoneIcon}
    type="tel"
    name="phone"
    hint={S.loaded.please_input_phone}
    formatter={TextInputFormatUtils.phone}
  />
);

export const PasswordField = (props: Omit<Props, 'icon'>) => <AccountField {...props} icon={passwordIcon} type="password" />;
