import { addStyle } from './addStyle';

addStyle(`
/* The eye that some browsers put into a password field would show what ours may not. */
input::-ms-reveal { display: none }
/* A switch is 40 by 20 pixels, and a fingertip isn't. */
input[role=switch]::after { content: ''; position: absolute; inset: -12px -2px }`);
