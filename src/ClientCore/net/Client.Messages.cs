namespace ClientCore;

/// <summary>
/// The game server's client. Each family of messages adds its senders, its events, and one handler a reply that
/// raises the event; <see cref="Handlers{TOwner,TMessage}"/> finds the handlers by their parameter.
/// </summary>
public partial class Client
{
    /// <summary>Hands a request to the connection; false when it cannot be sent.</summary>
    protected virtual bool Send(Request request) => false;

    /// <summary>Raises the reply's event; false when nothing handles it.</summary>
    public bool Raise(Reply reply) => Handlers<Client, Reply>.Handle(this, reply);
}
