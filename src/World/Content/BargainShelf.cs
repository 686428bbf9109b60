using ClientCore;

namespace World;

/// <summary>Packs that players may buy again every day, week or month.</summary>
public sealed class BargainShelf
{
    /// <summary>As the window counts them.</summary>
    public enum Period
    {
        Day,
        Week,
        Month
    }

    /// <summary>The number by which the window knows it.</summary>
    public int ID;
    public string Name = "";
    public List<Pack> Packs = [];

    public sealed class Pack
    {
        /// <summary>Stays with the pack: players have bought it under this number.</summary>
        public int ID;
        public string Name = "";
        public Period Renewed;

        /// <summary>How often a player may have it until it is renewed.</summary>
        public int Limit = 1;

        /// <summary>In diamonds; 0 for what the store sells.</summary>
        public int Price;

        /// <summary>Who may buy it for diamonds.</summary>
        public int Vip;

        /// <summary>What the store sells it as.</summary>
        public string Product = "";

        /// <summary>The mark in its corner, -1 for none.</summary>
        public int Tag = -1;

        /// <summary>What it brings; none for a product, which tells that itself.</summary>
        public List<Reward> Rewards = [];
    }
}
