using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest for so many days on which the player buys enough diamonds.</summary>
public sealed class UGUI_CommonBoxClickElement : TipBox
{
    private int mDay;
    private int mGems;

    public void setBox(int nDay, int nGems, List<Reward> rewards, int nStatus)
    {
        (mDay, mGems) = (nDay, nGems);
        Show($"Day {nDay}", rewards, nStatus);
    }

    protected override void Claim() => GameUpdate.Instance.Client?.doActivityAction(EventID.TopUpTiers, Json.Object(("Gems", mGems), ("Day", mDay)).ToString());
}
