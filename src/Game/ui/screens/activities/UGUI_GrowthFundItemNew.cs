namespace Game;

/// <summary>The advanced growth fund, with all that it pays.</summary>
public sealed class UGUI_GrowthFundItemNew : GrowthFundPage;
