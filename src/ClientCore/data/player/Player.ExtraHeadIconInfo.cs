namespace ClientCore;

public partial class Player
{
    /// <summary>The head icons that the player has unlocked.</summary>
    public sealed class ExtraHeadIconInfo : IRecord
    {
        public List<int> ExtraHeadIcons = [];

        public void Sync(Wire w) => w.List(ExtraHeadIcons, w.Count8(ExtraHeadIcons));
    }
}
