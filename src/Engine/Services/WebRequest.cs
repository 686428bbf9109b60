using System.Text;

namespace Engine;

/// <summary>
/// A question to an address. Routines can wait for it; its answer is seen from a later frame on, all at once.
/// </summary>
public sealed class WebRequest : Wait, IDisposable
{
    private readonly CancellationTokenSource cancelling = new();
    private Action? whenOver;
    private bool isOver;
    private float progress;

    internal WebRequest(string address) => Address = address;

    public string Address { get; }

    public override bool IsOver => isOver;

    public WebError Error { get; private set; }

    /// <summary>What went wrong, in words for the log; empty when nothing did.</summary>
    public string ErrorText { get; private set; } = "";

    /// <summary>The answer; empty until it is there and after an error.</summary>
    public byte[] Bytes { get; private set; } = [];

    /// <summary>The answer read as a text.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>The answer as a picture that is known by its address from now on; none when it is no picture.</summary>
    public Picture? Picture => Bytes.Length > 0 ? Runtime.Current.Single<Pictures>().Add(Address, Bytes) : null;

    /// <summary>From 0 to 1; stays 0 while nobody knows how long the answer will be.</summary>
    public float Progress => isOver ? 1 : Volatile.Read(ref progress);

    internal Task<WebResponse>? Answer { get; set; }

    internal CancellationToken Cancelled => cancelling.Token;

    /// <summary>Calls back once it is over, at once when it is; never after <see cref="Dispose"/>.</summary>
    public void Then(Action action)
    {
        if (isOver)
            action();
        else
            whenOver += action;
    }

    /// <summary>Gives up waiting.</summary>
    public void Dispose()
    {
        whenOver = null;
        cancelling.Cancel();
    }

    /// <summary>Tells that the answer goes on coming in.</summary>
    internal void Report(float share, TimeSpan timeout)
    {
        Volatile.Write(ref progress, share);
        cancelling.CancelAfter(timeout);
    }

    internal void Finish()
    {
        var answer = Answer!.Result;
        (Bytes, Error, ErrorText) = (answer.Bytes, answer.Error, answer.ErrorText);
        isOver = true;
        whenOver?.Invoke();
        whenOver = null;
    }
}
