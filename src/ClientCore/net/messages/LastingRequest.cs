namespace ClientCore;

/// <summary>
/// A request that begins, ends or pays a battle, or that one can't go on without. However often it comes, it is answered, and
/// costs and brings something once. So the client asks again after a lost connection, until it has the answer.
/// </summary>
public abstract class LastingRequest : Request;
