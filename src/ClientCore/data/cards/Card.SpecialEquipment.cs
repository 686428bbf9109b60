/*
 * Carries the state of a hero's exclusive equipment with its current and highest star and quality;
 * Card sends it only when present, as told by w.Has.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>The piece of equipment that only this hero can wear.</summary>
    public sealed class SpecialEquipment : IRecord
    {
        public bool Valid;
        public bool Obtained;
        public bool Equiped;
        public int ItemID;
        public int CardID;
        public int Star;
        public int Quality;
        public int MaxStar;
        public int MaxQuality;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Bool(ref Valid);
            w.Bool(ref Obtained);
            w.Bool(ref Equiped);
            w.Int32(ref ItemID);
            w.Int32(ref CardID);
            w.Int32(ref Star);
            w.Int32(ref Quality);
            w.Int32(ref MaxStar);
            w.Int32(ref MaxQuality);
            // Text16 takes the text in a single call, so no length has to be kept in a local here.
            w.Text16(ref Name);
        }
    }
}
