using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A page on which a thing of the player's grows. <see cref="GrowthPages"/> says which, and hears what becomes of it.
/// </summary>
public abstract class GrowthPage : Component
{
    /// <summary>The level that opens the page; none for one that is always open.</summary>
    internal virtual FeatureGate? Gate => null;

    /// <summary>The tab has a dot for when something can be done, so the page asks the server about everything that is worked on.</summary>
    internal virtual bool IsWatched => false;

    /// <summary>The page has something to tell players who have no such thing yet.</summary>
    internal virtual bool IsForBeginners => false;

    /// <summary>The page takes the place of the thing above it, too.</summary>
    internal virtual bool CoversHead => false;

    /// <summary>The pages that this one belongs to.</summary>
    protected GrowthPages Pages => Object.GetInParents<GrowthPages>()!;

    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>The thing that is worked on, as it is now.</summary>
    protected Item? Piece => Pages.Piece;

    /// <summary>Asks the server for what the page shows. The page appears with the answer.</summary>
    public abstract void Ask(Item piece);

    /// <summary>Asks for what the page tells beginners.</summary>
    public virtual void AskForBeginners()
    {
    }

    /// <summary>Whether the page is for such things.</summary>
    public virtual bool Suits(Item piece) => piece.ItemType != Item.Type.T_Halidom;

    /// <summary>The thing, or the hero who wears it, came anew from the server while the page is there.</summary>
    internal virtual void ShowChange()
    {
    }

    /// <summary>Subscribes the handlers marked <see cref="HearsAttribute"/>; written by the generator.</summary>
    internal virtual void Listen(Scope scope)
    {
    }
}
