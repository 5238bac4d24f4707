namespace Game.Config;

/// <summary>The looks of the revive-screen test.</summary>
public class AB_UpdateReviveScreen : ABModelData
{
    public int op0_default;
    public int op1_anim_progress_bar;
}
