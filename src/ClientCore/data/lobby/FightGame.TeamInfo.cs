/*
 * Describes a room and keeps its players twice: in Fighters, which holds their order and is what
 * goes over the wire, and in FightersByUUID, which is only a lookup built from it. Sync fills the
 * lookup after the list, and addFighter and removeFighter change both together.
 */
namespace ClientCore;

public static partial class FightGame
{
    /// <summary>A room. Once its game runs, it names the battle server.</summary>
    public sealed class TeamInfo : IRecord
    {
        public int TeamIndex;
        public int GameID;
        public int MapID;
        public int MaxFighterPerSide;
        public int MaxHeroPerFigther;

        /// <summary>The room's leader.</summary>
        public string MasterUUID = "";
        public string Hostname = "";
        public int Hostport;

        /// <summary>The running game on the battle server.</summary>
        public int GameIndex;
        public List<FighterInfo> Fighters = [];
        /// <summary>
        /// Derived from Fighters and not sent; change it through the methods below so that the two
        /// agree.
        /// </summary>
        public Dictionary<string, FighterInfo> FightersByUUID = [];
        public List<float> SiegeRateList = [];

        public void Sync(Wire w)
        {
            w.Int32(ref TeamIndex);
            w.Int32(ref GameID);
            w.Int32(ref MapID);
            w.Int32(ref Hostport);
            w.Int32(ref GameIndex);
            w.Byte(ref MaxFighterPerSide);
            w.Byte(ref MaxHeroPerFigther);
            // Two counts and two lengths are taken in a row, and the contents follow in the same
            // order.
            var fighters = w.Count8(Fighters);
            var masterUUID = w.Length8(MasterUUID);
            var hostname = w.Length8(Hostname);
            var siegeRates = w.Count8(SiegeRateList);
            w.Text(ref MasterUUID, masterUUID);
            w.Text(ref Hostname, hostname);
            w.List(Fighters, fighters);
            w.List(SiegeRateList, siegeRates, (w, ref rate) => w.Float(ref rate));

            foreach (var fighter in Fighters)
                FightersByUUID[fighter.UUID] = fighter;
        }

        public void addFighter(FighterInfo fighter)
        {
            Fighters.Add(fighter);
            FightersByUUID[fighter.UUID] = fighter;
        }

        /// <summary>
        /// The lookup yields the object to take out of the list; an unknown id changes nothing.
        /// </summary>
        public void removeFighter(string uuid)
        {
            if (FightersByUUID.Remove(uuid, out var fighter))
                Fighters.Remove(fighter);
        }

        public override string ToString() => $"Game {GameID}, room {TeamIndex}: {Fighters.Count} of {MaxFighterPerSide} players";
    }
}
