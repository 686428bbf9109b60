/*
 * Sends the world each request that has a reply, with extreme numbers and different starting
 * states, and waits until all replies have come. Fill chooses the numbers, and CanTravel tells
 * whether the wire takes them.
 */
using ClientCore;

namespace World.Tests;

public sealed class AnswerTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>A request without an answer leaves the player's buttons locked, whoever sends it and whatever it asks for.</summary>
    [Theory]
    [InlineData("campaign", 0)]
    [InlineData("full", -1)]
    [InlineData("full", int.MaxValue)]
    [InlineData(null, 0)]
    public void EveryRequestThatHasAReplyGetsOneThatItsEventCanShow(string? life, int number)
    {
        run.World.StartState = life;
        var client = run.SignIn();
        HashSet<S2CProtocol> missing = [];
        // Reads the protocol from the two bytes at offset 13 of the raw message and strikes it
        // off.
        client.OnRecvProtocol += (_, data) => missing.Remove((S2CProtocol)BitConverter.ToUInt16(data, 13));
        foreach (var id in Messages.Requests.Ids)
        {
            if (Messages.ReplyTo(id) is not { } reply)
                continue;
            // Noted before sending, so that a quick reply is not overlooked.
            missing.Add(reply);
            var request = Messages.Requests.Create(id)!;
            Fill(request, number);
            Assert.True(client.Send(request));
        }
        // The world moves only when run.Once is called, so the wait drives it itself.
        SpinWait.SpinUntil(() =>
        {
            run.Once();
            return missing.Count == 0;
        }, TimeSpan.FromSeconds(60));
        Assert.Empty(missing);
    }

    /// <summary>Puts a number into every field, or the nearest one that it holds.</summary>
    private static void Fill(Request request, int number)
    {
        // Ordered from the wanted number to narrower ranges: int.MaxValue is followed by 32767,
        // 255 and 127.
        int[] nearest = [number, Math.Clamp(number, short.MinValue, short.MaxValue), Math.Clamp(number, byte.MinValue, byte.MaxValue), Math.Clamp(number, sbyte.MinValue, sbyte.MaxValue)];
        foreach (var field in request.GetType().GetFields().Where(static field => field.FieldType == typeof(int)))
        {
            foreach (var value in nearest)
            {
                field.SetValue(request, value);
                // The first value that can be written stays in the field.
                if (CanTravel(request))
                    break;
            }
        }
    }

    private static bool CanTravel(Request request)
    {
        try
        {
            Messages.Requests.Write(new Wire(), request);
            return true;
        }
        catch (WireException)
        {
            return false;
        }
    }
}
