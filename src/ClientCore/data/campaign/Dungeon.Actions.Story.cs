/*
 * Defines the script actions that play a battle's story: animations, a film, camera moves and the
 * characters who talk and walk in it. Each action hands its own ActionType to the base class
 * Action and names its fields in SyncFields. The one method serves reading and writing alike,
 * since the Wire gets fields by reference and either fills them or sends them, so the order of
 * calls is the format. The story characters are tied together by Index: DAStoryNpc introduces a
 * number, and the talk, move and remove actions refer to it.
 */
namespace ClientCore;

// Script actions that tell the story.
public partial class Dungeon
{
    public sealed class DAAnimation() : Action(ActionType.AT_Animation)
    {
        public int AnimationID;

        protected override void SyncFields(Wire w) => w.Int32(ref AnimationID);
    }

    /// <summary>
    /// Unlike the other animation actions, this one also carries a group and its monsters.
    /// </summary>
    public sealed class DAAnimationByTrigger() : Action(ActionType.AT_AnimationByTrigger)
    {
        public int AnimationID;
        public int TriggerID;
        public int GroupID;
        public List<Monster> Monsters = [];

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref AnimationID);
            w.Int32(ref TriggerID);
            w.Int32(ref GroupID);
            // The inner Count32 runs before List, so the count stands ahead of the entries and
            // tells a reader how many to expect.
            w.List(Monsters, w.Count32(Monsters));
        }
    }

    public sealed class DAAnimationByMonsterHp() : Action(ActionType.AT_AnimationByMonsterHP)
    {
        public int AnimationID;
        public int TriggerID;
        public int MonsterID;

        /// <summary>The share of life, from 0 to 1, that the watched monster falls to.</summary>
        public float MonsterPercent;

        /// <summary>
        /// The share travels as a whole number of 1/10000 but is kept as a fraction, so it passes
        /// through a local on its way in or out.
        /// </summary>
        protected override void SyncFields(Wire w)
        {
            w.Int32(ref AnimationID);
            w.Int32(ref TriggerID);
            w.Int32(ref MonsterID);
            // Rounding matters, as a bare cast cuts off the fraction: a product just under 3500
            // would go out as 3499. When reading, this first value is merely overwritten by the
            // next call.
            var share = (int)MathF.Round(MonsterPercent * 10_000);
            w.Int32(ref share);
            // Runs in both directions. Reading 3500 gives 0.35; writing 0.33333 sends 3333 and
            // leaves 0.3333 in the field.
            MonsterPercent = share / 10_000f;
        }
    }

    public sealed class DAAnimationByMonsterCreate() : Action(ActionType.AT_AnimationByMonsterCreate)
    {
        public int AnimationID;
        public int TriggerID;
        public int MonsterID;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref AnimationID);
            w.Int32(ref TriggerID);
            w.Int32(ref MonsterID);
        }
    }

    public sealed class DAEndAnimation() : Action(ActionType.AT_EndAnimation)
    {
        public int AnimationID;
        public int AnimationType;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref AnimationID);
            w.Int32(ref AnimationType);
        }
    }

    public sealed class DAMovie() : Action(ActionType.AT_Movie)
    {
        public int MovieID;

        protected override void SyncFields(Wire w) => w.Int32(ref MovieID);
    }

    public sealed class DAMoveCamera() : Action(ActionType.AT_MoveCamera)
    {
        public float X;
        public float Y;
        public float Z;
        public float RotX;
        public float RotY;
        public float RotZ;
        public float DelayTime;

        /// <summary>
        /// Position comes first, then rotation, then the delay. All seven are floats, so a swapped
        /// pair would still compile and read without an error, only with wrong values.
        /// </summary>
        protected override void SyncFields(Wire w)
        {
            w.Float(ref X);
            w.Float(ref Y);
            w.Float(ref Z);
            w.Float(ref RotX);
            w.Float(ref RotY);
            w.Float(ref RotZ);
            w.Float(ref DelayTime);
        }
    }

    public sealed class DAStoryNpc() : Action(ActionType.AT_StoryNpc)
    {
        /// <summary>The character's number, by which the other actions name it.</summary>
        public int Index;
        public int CardID;
        public float X;
        public float Y;
        public float Z;
        public float RotX;
        public float RotY;
        public float RotZ;
        public int AppearanceMethod;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref CardID);
            w.Float(ref X);
            w.Float(ref Y);
            w.Float(ref Z);
            w.Float(ref RotX);
            w.Float(ref RotY);
            w.Float(ref RotZ);
            w.Int32(ref AppearanceMethod);
        }
    }

    public sealed class DAStoryNpcTalk() : Action(ActionType.AT_StoryNpcTalk)
    {
        public int Index;
        public float DelayTime;
        public bool Async;
        /// <summary>
        /// Both texts start empty rather than null, because SyncFields passes them to Length32 even
        /// before anything was read.
        /// </summary>
        public string Content = "";
        public string AnimationName = "";

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref Index);
            // The two lengths come together ahead of the delay and the flag, while the texts
            // themselves close the record. The locals carry each length across the fields between.
            var content = w.Length32(Content);
            var animationName = w.Length32(AnimationName);
            w.Float(ref DelayTime);
            w.Bool(ref Async);
            // The texts must follow in the order of their lengths, each with its own, or a reader
            // would cut them at the wrong place.
            w.Text(ref Content, content);
            w.Text(ref AnimationName, animationName);
        }
    }

    public sealed class DAStoryNpcMove() : Action(ActionType.AT_StoryNpcMove)
    {
        public int Index;
        public float X;
        public float Y;
        public float Z;
        public float RotX;
        public float RotY;
        public float RotZ;
        public float Speed;
        public int MoveMethod;

        /// <summary>
        /// The six floats after Index have the same order as in DAStoryNpc, but here Speed and
        /// MoveMethod follow them.
        /// </summary>
        protected override void SyncFields(Wire w)
        {
            w.Int32(ref Index);
            w.Float(ref X);
            w.Float(ref Y);
            w.Float(ref Z);
            w.Float(ref RotX);
            w.Float(ref RotY);
            w.Float(ref RotZ);
            w.Float(ref Speed);
            w.Int32(ref MoveMethod);
        }
    }

    public sealed class DARemoveStoryNpc() : Action(ActionType.AT_RemoveStoryNpc)
    {
        public int Index;
        public int DisappearMethod;

        protected override void SyncFields(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref DisappearMethod);
        }
    }

    public sealed class DAStoryEnd() : Action(ActionType.AT_StoryEnd)
    {
        /// <summary>
        /// There are no fields to sync; the action type alone is the message.
        /// </summary>
        protected override void SyncFields(Wire w)
        {
        }
    }
}
