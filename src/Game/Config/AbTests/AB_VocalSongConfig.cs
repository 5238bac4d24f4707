namespace Game.Config;

/// <summary>Loops and speeds of the vocal-song test.</summary>
public class AB_VocalSongConfig : ABModelData
{
    public int op1_max_loop;
    public int op2_max_loop;
    public int op3_max_loop;
    public float op2_speed_add;
    public float op3_loop_master_1st;
    public float op3_loop_master_2nd;
    public float op4_loop_speed;
    public float op4_end_position;
    public float op4_move_time;
    public float op5_loop_speed;
    public float op5_end_position;
    public float op5_move_time;
}
