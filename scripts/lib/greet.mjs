import { newcomer, PASSWORD, seedUsers } from './sandbox.mjs';

/** Says where the app is, and who can sign in. */
export function greet(address) {
  console.log(`
eTarv is running at ${address}

These customers can sign in, with the password ${PASSWORD}:
${seedUsers()
  .map(({ about, profile }) => `  ${profile.MobileNumber.slice(3)} or ${profile.EmailID.padEnd(24)}  ${about}`)
  .join('\n')}

Somebody new can register with the national ID ${newcomer.NationalId}, whose card expires on ${newcomer.ExpiryDate}.
One-time passwords arrive at ${address}/sandbox/messages

Ctrl-C ends it.`);
}
