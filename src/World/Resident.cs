using ClientCore;

namespace World;

/// <summary>
/// A player of this world. Whatever a player gains, pays or becomes goes through here, because here the client is told
/// of it.
/// </summary>
public sealed partial class Resident
{
    private readonly Dictionary<Type, Feature> features = [];

    internal Resident(World world, string account)
    {
        World = world;
        Account = account;
        var state = world.State.Get<PlayerState>(account);
        foreach (var item in state.Items.Concat(state.Cards.SelectMany(card => card.Equipments.Values).Select(slot => slot.item).OfType<Item>()).Concat(state.Jewels.Select(jewel => jewel.Item)))
            TellUse(item);
        state.Cards.ForEach(HeroBook.AddSlots);
    }

    public World World { get; }

    public string Account { get; }

    /// <summary>What the player has and has done. Whatever is changed here is kept.</summary>
    public PlayerState State => World.State.Get<PlayerState>(Account);

    /// <summary>The same for those who only look at it, such as ladders: what they changed would be lost.</summary>
    public PlayerState Seen => World.State.Look<PlayerState>(Account)!;

    /// <summary>None before the first sign-in. It outlives its connections, so a player who has one may still be away.</summary>
    public Session? Session { get; internal set; }

    /// <summary>Whether the player hears what is said now.</summary>
    public bool IsPresent => Session is { IsConnected: true };

    /// <summary>Whether the player has chosen a name and so lives here.</summary>
    public bool Exists => Seen.Player.Name != "";

    /// <summary>Tells the player something; it is lost while the player is away.</summary>
    public void Push(Reply message) => Session?.Push(message);

    /// <summary>The player's own copy of a feature.</summary>
    public T Feature<T>() where T : Feature => (T)Feature(typeof(T));

    /// <summary>The rules for dungeons of this kind, or null when there are none.</summary>
    public DungeonMode? ModeOf(Dungeon.Type kind) => FeatureTable.ModeOf(this, kind);

    internal Feature Feature(Type type)
    {
        if (!features.TryGetValue(type, out var feature))
            features[type] = feature = (Feature)Activator.CreateInstance(type, this)!;
        return feature;
    }

    /// <summary>Another life begins; nothing of the earlier one is left.</summary>
    internal void Become(PlayerState state)
    {
        World.State.Put(Account, state);
        features.Clear();
    }
}
