import type { ReactNode } from 'react';

import { AttachmentsSection } from './AttachmentsSection';
import { ButtonsSection } from './ButtonsSection';
import { ChoiceDialogsSection } from './ChoiceDialogsSection';
import { ChoicesSection } from './ChoicesSection';
import { ChromeSection } from './ChromeSection';
import { DialogsSection } from './DialogsSection';
import { HtmlSection } from './HtmlSection';
import { IconsSection } from './IconsSection';
import { InputsSection } from './InputsSection';
import { MapSection } from './MapSection';
import { PagesSection } from './PagesSection';
import { PicturesSection } from './PicturesSection';

type Section = { title: string; render: () => ReactNode };

/** What the gallery shows. A section is one file that shows one family of components in all its states. */
export const sections: Section[] = [
  { title: 'Chrome', render: () => <ChromeSection /> },
  { title: 'Buttons', render: () => <ButtonsSection /> },
  { title: 'Inputs', render: () => <InputsSection /> },
  { title: 'Choices', render: () => <ChoicesSection /> },
  { title: 'HTML', render: () => <HtmlSection /> },
  { title: 'Dialogs', render: () => <DialogsSection /> },
  { title: 'More dialogs', render: () => <ChoiceDialogsSection /> },
  { title: 'Attachments', render: () => <AttachmentsSection /> },
  { title: 'Map', render: () => <MapSection /> },
  { title: 'Pages', render: () => <PagesSection /> },
  { title: 'Icons', render: () => <IconsSection /> },
  { title: 'Pictures', render: () => <PicturesSection /> },
];
