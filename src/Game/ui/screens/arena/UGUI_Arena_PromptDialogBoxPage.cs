namespace Game;

/// <summary>Tells or asks something within the arena.</summary>
public sealed class UGUI_Arena_PromptDialogBoxPage : UGUI_DungeonArray_PromptDialogBoxPage;
