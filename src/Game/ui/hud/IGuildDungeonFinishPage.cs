using ClientCore;

namespace Game;

/// <summary>The result of a battle with a boss that many fight.</summary>
public interface IGuildDungeonFinishPage
{
    void ShowGuildPage(GuildDungeon.GuildDungeonSettlement settlement);

    void showHolloksExpulsionPage(int nScore);
}
