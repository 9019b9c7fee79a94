// The eye that some browsers put into a password field would show what ours may not.
const style = document.createElement('style');
style.textContent = 'input::-ms-reveal { display: none; }';
document.head.append(style);
