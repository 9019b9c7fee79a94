// The one function of it that the browser build calls itself.
declare module 'react-dom' {
  export function createPortal(children: React.ReactNode, container: Element): React.ReactPortal;
}
