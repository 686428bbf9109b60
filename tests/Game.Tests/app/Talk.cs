using ClientCore;

namespace Game.Tests;

/// <summary>
/// Knows when a client has heard all that its server says to what was asked, notices among it: a question that means
/// nothing follows the others, and its answer comes last.
/// </summary>
internal sealed class Talk
{
    private static readonly C2SProtocol LastQuestion = C2SProtocol.C2S_DataTypeEncodeMsg;

    private bool isSigningIn;
    private bool isIn;
    private bool hasAsked;

    /// <summary>Last questions without an answer. What is asked while one travels has its own.</summary>
    private int awaited;

    public Talk(Client client)
    {
        Client = client;
        client.OnSendProtocol += (kind, _, request) =>
        {
            isSigningIn |= kind is CC2SProtocol.CC2S_Login or CC2SProtocol.CC2S_ReLogin;
            hasAsked |= kind == CC2SProtocol.CC2S_Proxy && request != LastQuestion;
            awaited += request == LastQuestion ? 1 : 0;
        };
        client.OnDataTypeEncodeReveiced += (_, _) => awaited--;
        client.OnLoginToConnector += (result, _, _) => isSigningIn &= result == LoginResult.LR_Ok;
        client.OnLogin += (result, _, _, _) => (isSigningIn, isIn, hasAsked) = (false, result == LoginResult.LR_Ok, true);
        client.OnKick += _ => isIn = false;
    }

    public Client Client { get; }

    public bool IsOver
    {
        get
        {
            if (!Client.isOk() || Client.isOffline())
            {
                (isSigningIn, isIn, awaited) = (false, false, 0);
                return !Client.isConnecting() && Client.isOffline();
            }

            if (isIn && hasAsked)
            {
                hasAsked = false;
                Client.sendDataToLogic([(byte)LastQuestion, 0, 0, 0]);
            }

            return !isSigningIn && awaited == 0;
        }
    }
}
