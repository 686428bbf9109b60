using ClientCore;
using static Game.DungeonArrayType;

namespace Game;

// The battles that begin here.
public partial class UGUI_FormationFightUI
{
    /// <summary>For whom the team is chosen.</summary>
    internal static Errand Errand => UGUI_DungeonArrayUI.dungeonArrayType switch
    {
        DAT_PVPSingleLine => new LaneErrand(),
        DAT_ArenaAttack => new ArenaErrand(),
        DAT_EndlessTower => new CrusadeErrand(),
        DAT_MineRobFight => new PillageErrand(),
        DAT_HolloksExpulsion => new WorldBossErrand(),
        DAT_GuildDungeon => new GuildBossErrand(),
        _ when UGUI_DungeonInfoUI.mDgnInfoType == DungeonInfoType.T_VesmarSearch => new CitySearchErrand(),
        _ when Global.isHolloksExpulsionDungeon => new BossStageErrand(),
        _ => new StageErrand(),
    };

    public void clickFight()
    {
        if (!isGetMainTeam || Client is not { } client)
            return;
        if (mheros[0].MyCard is not { } leader)
        {
            Message.Instance.sendNotice("The team is controlled by players and must be selected.");
            return;
        }

        var errand = Errand;
        if (errand.KeepsTeam)
            SaveTeam(client);
        UGUI_HeroUIBase.currentCard = leader;
        errand.Start(client, [.. mheros.Take(errand.Places).Select(static h => h.MyCard).OfType<Card>().Select(static c => c.Index)]);
    }

    private void SaveTeam(Client client)
    {
        foreach (var place in mheros)
        {
            if (place.MyCard is { } hero)
                client.setMainTeam(hero.Index, place.mSlotIndex);
        }
    }
}
