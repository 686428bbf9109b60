/*
 * Holds the guild window's pages for dungeon groups and their rules.
 */
namespace Game;

public partial class UGUI_GuildUI
{
    public UGUI_Guild_GuildDungeonManagerPage mGuildDungeonManagerPage = null!;
    public UGUI_Guild_GuildDungeonRulePage mGuildDungeonRulePage = null!;
}
