namespace Game;

// What the window opens with.
public partial class UGUI_ActivityUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The activity to open first; −1 for whichever comes first, 0 for the exchange codes.</summary>
        public int expectSelectActivityID = -1;
    }
}
