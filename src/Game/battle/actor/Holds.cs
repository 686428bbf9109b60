namespace Game;

/// <summary>Everybody who holds one unit. Whoever lets go frees only what nobody else holds.</summary>
internal sealed class Holds
{
    private readonly List<Hold> kept = [];
    private Held plain;
    private Held all;

    /// <param name="plain">What holds the unit from the beginning.</param>
    public Holds(Held plain) => this.plain = all = plain;

    public bool Have(Held what) => (all & what) != 0;

    public IDisposable Take(Held what)
    {
        var hold = new Hold(this, what);
        kept.Add(hold);
        all |= what;
        return hold;
    }

    /// <summary>Holds or frees something on behalf of all who only write a flag: together they count as one.</summary>
    public void Write(Held what, bool isHeld)
    {
        plain = isHeld ? plain | what : plain & ~what;
        Sum();
    }

    private void Sum()
    {
        all = plain;
        foreach (var hold in kept)
            all |= hold.What;
    }

    private sealed class Hold(Holds holds, Held what) : IDisposable
    {
        public Held What => what;

        public void Dispose()
        {
            if (holds.kept.Remove(this))
                holds.Sum();
        }
    }
}
