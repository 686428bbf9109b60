using ClientCore;

namespace Game;

public sealed partial class Message
{
    /// <summary>Tells why something was refused. Who lacks gold or diamonds is offered some; what has an empty text needs no words.</summary>
    /// <param name="other">For results without a text of their own.</param>
    public void TellRefusal(SysError result, string other, params ReadOnlySpan<(SysError Result, string Text)> texts)
    {
        switch (result)
        {
            case SysError.E_NoEnoughGold:
                BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, false, null);
                return;
            case SysError.E_NoEnoughGems:
                BuyResourcesMessage.Instance.NoEnoughGems(null);
                return;
        }

        foreach (var (known, words) in texts)
        {
            if (known == result)
                other = words;
        }

        if (other.Length > 0)
            sendNotice(other);
    }
}
