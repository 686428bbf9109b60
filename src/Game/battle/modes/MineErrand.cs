using ClientCore;

namespace Game;

/// <summary>Work in a mine.</summary>
public sealed class MineErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_MineExploit;

    public override TeamPage TeamPage { get; } = new(Button: "Hunt", Front: "Hunt")
    {
        NeedsLeader = false, TooFew = "The Feeding Ground requires a team of 3 heroes.", IsForMine = true,
    };

    /// <summary>The window of the mines goes on with them.</summary>
    public override void Take(Client client, IReadOnlyList<Card> team)
    {
        (UGUI_MineMainUI.curSelectCards, UGUI_MineMainUI.bUpdateCards) = ([.. team], true);
        UIManager.Instance.CloseUI("DungeonArrayUI");
    }
}
