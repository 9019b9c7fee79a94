import { AttachmentsTemps } from './AttachmentsTemps';

test('a new run begins with empty sections, which stay the same objects', () => {
  const section = AttachmentsTemps.section(() => ({ remarks: '', files: [] as string[], answer: 3 }));
  AttachmentsTemps.isERPRegisteredUser = true;

  for (const remarks of ['first run', 'second run']) {
    Object.assign(section, { remarks, answer: 1 });
    section.files.push('photo');
    AttachmentsTemps.resetAllData();
    expect(section).toEqual({ remarks: '', files: [], answer: 3 });
  }
  expect(AttachmentsTemps.isERPRegisteredUser).toBe(true);
});
