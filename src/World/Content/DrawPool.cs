using ClientCore;

namespace World;

/// <summary>What heroes or equipment are drawn from, once or ten times at a go.</summary>
public sealed class DrawPool
{
    public CardDraw.Option One;
    public CardDraw.Option Ten;

    /// <summary>By this name the client asks what is in it.</summary>
    public GameSystemType Loot;

    /// <summary>Gold or diamonds.</summary>
    public AttributeType Money;
    public int Price;
    public int TenPrice;

    /// <summary>Each pays for one draw in place of the price.</summary>
    public AttributeType Ticket;

    public int FreeADay;

    /// <summary>Minutes from one free draw to the next.</summary>
    public int FreePause;

    /// <summary>Brings equipment, not heroes.</summary>
    public bool IsOfEquipment => Loot is GameSystemType.GST_EquipDrawGold or GameSystemType.GST_EquipDrawGems;

    /// <summary>The VIP privilege that opens the pool; none for one that is open to all.</summary>
    public SystemOnOffManager.EVipPrivilege? Privilege;

    /// <summary>Every so many draws surely give a hero; 0 for none.</summary>
    public int HeroEvery;

    /// <summary>Every so many draws surely give a hero of the grade S or above; 0 for none.</summary>
    public int RareEvery;

    /// <summary>Every so many draws surely give one of the best prizes; 0 for none.</summary>
    public int BestEvery;

    /// <summary>The hero who comes first to everybody that does not have them; 0 for any.</summary>
    public int First;

    public List<Prize> Prizes = [];

    /// <summary>Every draw brings one of these besides.</summary>
    public List<Reward> Besides = [];

    /// <summary>So many heroes of each grade at a time can be drawn, and others after some days; 0 for all.</summary>
    public int Guests;

    /// <summary>After so many draws the hero surely comes whom the pool is about; 0 for none.</summary>
    public int StarEvery;

    /// <summary>The grades of aptitude, as they are written beside heroes.</summary>
    public enum Grade
    {
        C,
        B,
        A,
        S,
        SS,
        SSS
    }

    /// <summary>A hero of a grade, shards of any hero of the pool, or fixed rewards.</summary>
    public sealed class Prize
    {
        /// <summary>In a hundred draws.</summary>
        public int Chance;

        public Grade? Hero;

        /// <summary>The hero whom the pool is about.</summary>
        public bool IsStar;
        public int Shards;

        /// <summary>The piece of equipment of a hero of the player's that is still missing.</summary>
        public bool IsSpecialGear;

        /// <summary>One of those that are sure from time to time.</summary>
        public bool IsBest;
        public List<Reward> Rewards = [];
    }
}
