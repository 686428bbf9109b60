using ClientCore;

namespace World.Tests;

public sealed class AnswerTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>A request without an answer leaves the player's buttons locked.</summary>
    [Fact]
    public void EveryRequestThatHasAReplyGetsOneThatItsEventCanShow()
    {
        var client = run.SignIn();
        HashSet<S2CProtocol> missing = [];
        client.OnRecvProtocol += (_, data) => missing.Remove((S2CProtocol)BitConverter.ToUInt16(data, 13));
        foreach (var id in Messages.Requests.Ids)
        {
            if (Messages.ReplyTo(id) is not { } reply)
                continue;
            missing.Add(reply);
            Assert.True(client.Send(Messages.Requests.Create(id)!));
        }
        SpinWait.SpinUntil(() =>
        {
            run.Once();
            return missing.Count == 0;
        }, TimeSpan.FromSeconds(60));
        Assert.Empty(missing);
    }
}
