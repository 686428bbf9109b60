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
        Client client = run.SignIn();
        HashSet<S2CProtocol> arrived = [];
        client.OnRecvProtocol += (kind, data) => arrived.Add((S2CProtocol)BitConverter.ToUInt16(data, 13));
        List<C2SProtocol> silent = [];
        foreach (C2SProtocol id in Messages.Requests.Ids)
        {
            if (id is C2SProtocol.C2S_Chat or C2SProtocol.C2S_SendBarrage || Messages.ReplyTo(id) is not { } reply)
                continue;
            Wire w = new();
            Messages.Requests.Write(w, Messages.Requests.Create(id)!);
            arrived.Clear();
            Assert.True(client.sendDataToLogic(w.Written.ToArray()));
            if (!SpinWait.SpinUntil(() => { run.Once(); return arrived.Contains(reply); }, TimeSpan.FromSeconds(2)))
                silent.Add(id);
        }
        Assert.Empty(silent);
    }
}
