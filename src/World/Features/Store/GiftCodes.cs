/*
 * Looks up a typed word among the gift codes, checks that it hasn't been used, and gives its
 * rewards directly or by letter. State.Claimed remembers the use.
 */
using ClientCore;
using static ClientCore.ActiveKey.Result;

namespace World;

/// <summary>Words from the news that bring a present.</summary>
public sealed class GiftCodes(Resident player) : Feature(player)
{
    private S2C_UseActiveKey Use(C2S_UseActiveKey request)
    {
        var wanted = request.ActiveKey.Trim();
        if (World.Content.Find<List<GiftCode>>("gift-codes")?.Find(code => string.Equals(code.Code, wanted, StringComparison.OrdinalIgnoreCase)) is not { } code)
            return new S2C_UseActiveKey { Result = R_KeyInvalid };
        // Made from the code as the content spells it, so typing it in other case doesn't make it
        // a new one.
        var key = $"gift code {code.Code}";
        if (Player.HasClaimed(key))
            return new S2C_UseActiveKey { Result = R_AccountUsed };
        // A code for one person is used up once any resident has claimed it.
        if (code.ForOne && World.Residents.Any(other => other.Seen.Claimed.Contains(key)))
            return new S2C_UseActiveKey { Result = R_KeyUsed };
        State.Claimed.Add(key);
        if (code.Letter.Length > 0)
        {
            // The rewards travel with the letter, so the reply names none.
            Player.Feature<Letters>().Deliver("A present for you", code.Letter, code.Rewards);
            return new S2C_UseActiveKey { Result = R_Ok };
        }

        return new S2C_UseActiveKey { Result = R_Ok, Rewards = Player.Grant(code.Rewards) };
    }
}
