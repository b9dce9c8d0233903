/*
 * Each socket has a set of topics, and one list holds the messages that nobody has received yet.
 * Incoming text goes through take, which adds a topic or appends to the list, and then deliver
 * tries the whole list again. A new subscription therefore releases older messages just as a new
 * publication does.
 */
import Socket from 'ws';
import type { Service } from '../Service';

/** A WalletConnect relay: it forwards each message to the topic's other subscribers, or holds it until there is one. */
export function relay(): Service {
  const server = new Socket.Server({ noServer: true });
  const topicsOf = new Map<Socket, Set<string>>();
  let kept: { topic: string; text: string; sender: Socket }[] = [];

  function deliver(): void {
    // The sender does not count as a listener, so a message whose topic has no other subscriber
    // stays in the list.
    kept = kept.filter(({ topic, text, sender }) => {
      const listeners = [...topicsOf].filter(([socket, topics]) => socket !== sender && topics.has(topic));
      for (const [socket] of listeners) socket.send(text);
      return !listeners.length;
    });
  }

  function take(sender: Socket, text: string): void {
    try {
      const { topic, type } = JSON.parse(text);
      if (type === 'sub') topicsOf.get(sender)?.add(topic);
      else if (type === 'pub') kept.push({ topic, text, sender });
    } catch {
      return;
    }
    deliver();
  }

  return {
    routes: { 'GET /': () => ({ connections: topicsOf.size }) },
    upgrade: (request, wire, head) =>
      server.handleUpgrade(request, wire, head, socket => {
        topicsOf.set(socket, new Set());
        socket.on('message', text => take(socket, String(text)));
        socket.on('close', () => topicsOf.delete(socket));
        socket.on('error', () => socket.close());
      }),
  };
}
