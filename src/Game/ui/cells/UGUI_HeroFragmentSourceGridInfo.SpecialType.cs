namespace Game;

public partial class UGUI_HeroFragmentSourceGridInfo
{
    /// <summary>What a row says of a hero in place of somewhere to go.</summary>
    public enum SpecialType
    {
        None = 0,

        /// <summary>How the hero is to be had.</summary>
        Card = 1,

        /// <summary>The hero has all stars.</summary>
        Max = 2,
    }
}
