/*
 * Holds the player's level, currencies, tickets, points and names in one flat record. Sync passes
 * them all in a fixed order: 32 numbers, then four lengths, then four texts. MaxVitalityAt stands
 * apart from that and computes the stamina limit from a level alone, so level 30 gives 60 + 2 * 30
 * = 120.
 */
namespace ClientCore;

/// <summary>The signed-in player's own record. Notices of the server keep it current.</summary>
public sealed partial class Player : IRecord
{
    public int Index;
    public int Vitality;
    /// <summary>
    /// Comes over the wire as its own value; Sync does not derive it from Level through
    /// MaxVitalityAt.
    /// </summary>
    public int MaxVitality;
    public int Experience;
    public int MaxExperience;
    public int Level;
    public int MaxLevel;
    public int VipLevel;
    public int Gold;
    public int Gems;

    /// <summary>Those of the gems that were bought with money.</summary>
    public int GemsPurchased;
    public int Honours;
    public int SkillPoint;
    public int ArenaPoint;
    public int BattlePoint;
    public int HeadIconID;
    public int GuildContribution;
    public int GoldCardDrawTicket;
    public int GemsCardDrawTicket;
    public int GoldEquipDrawTicket;
    public int GemsEquipDrawTicket;
    public int EndlessTowerPoint;
    public int PvPSeasonPoint;
    public int VIPCardDrawTicket;
    public int JewelFragment;
    public int VesmarSearchTicket;
    public int VesmarSearchExperience;
    public int VesmarSearchPoint;
    public int VesmarSearchTechnologyPoint;
    public int TrainingPoint;
    public int SummitArenaCoin;
    public int SummitArenaPoint;
    public string UUID = "";
    public string Name = "";
    public string GuildName = "";
    public string GuildUUID = "";

    /// <summary>The stamina that a player of a level can hold.</summary>
    public static int MaxVitalityAt(int level) => 60 + 2 * level;

    /// <summary>
    /// The calls follow the order of the fields. Nothing on the wire names a field, so a call that
    /// is added, dropped or moved shifts the meaning of all that come after it.
    /// </summary>
    public void Sync(Wire w)
    {
        w.Int32(ref Index);
        w.Int32(ref Vitality);
        w.Int32(ref MaxVitality);
        w.Int32(ref Experience);
        w.Int32(ref MaxExperience);
        w.Int32(ref Level);
        w.Int32(ref MaxLevel);
        w.Int32(ref VipLevel);
        w.Int32(ref Gold);
        w.Int32(ref Gems);
        w.Int32(ref GemsPurchased);
        w.Int32(ref Honours);
        w.Int32(ref SkillPoint);
        w.Int32(ref ArenaPoint);
        w.Int32(ref BattlePoint);
        w.Int32(ref HeadIconID);
        w.Int32(ref GuildContribution);
        w.Int32(ref GoldCardDrawTicket);
        w.Int32(ref GemsCardDrawTicket);
        w.Int32(ref GoldEquipDrawTicket);
        w.Int32(ref GemsEquipDrawTicket);
        w.Int32(ref EndlessTowerPoint);
        w.Int32(ref PvPSeasonPoint);
        w.Int32(ref VIPCardDrawTicket);
        w.Int32(ref JewelFragment);
        w.Int32(ref VesmarSearchTicket);
        w.Int32(ref VesmarSearchExperience);
        w.Int32(ref VesmarSearchPoint);
        w.Int32(ref VesmarSearchTechnologyPoint);
        w.Int32(ref TrainingPoint);
        w.Int32(ref SummitArenaCoin);
        w.Int32(ref SummitArenaPoint);
        // The four lengths stand together before the first text, so each must be kept in its own
        // variable until its text is due.
        var uUID = w.Length8(UUID);
        var name = w.Length8(Name);
        var guildName = w.Length8(GuildName);
        var guildUUID = w.Length8(GuildUUID);
        // Texts go in the order of their lengths, and each depends on the one before it having
        // used exactly its own length.
        w.Text(ref UUID, uUID);
        w.Text(ref Name, name);
        w.Text(ref GuildName, guildName);
        w.Text(ref GuildUUID, guildUUID);
    }
}
