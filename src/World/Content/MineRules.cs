using ClientCore;

namespace World;

/// <summary>What opens the player's mines, and what heroes find there.</summary>
public sealed class MineRules
{
    /// <summary>In their order in the window.</summary>
    public List<Opening> Mines = [];
    public List<Shift> Shifts = [];
    public int PointsAnHour;

    /// <summary>The diamonds that make a mine better by one quality.</summary>
    public int RefreshPrice;

    /// <summary>The poorest one first.</summary>
    public List<Kind> Qualities = [];

    /// <summary>What has to be reached or paid; a mine without any of it is always open.</summary>
    public sealed class Opening
    {
        public int Level;
        public int VipLevel;
        public int Gems;
    }

    public sealed class Shift
    {
        public string Name = "";
        public int Hours;

        /// <summary>In a mine of the poorest kind.</summary>
        public int Finds;
    }

    public sealed class Kind
    {
        public string Name = "";

        /// <summary>How often a mine turns out like this, beside the others.</summary>
        public int Weight;
        public List<FairRules.Chance> Finds = [];
    }
}
