/*
 * Holds what one landmark record says, with values for whatever it leaves out: main map, one place
 * at x 0 and z 1, size 1; a missing seed stays null, apart from 0.
 */
namespace SharkTide.Content.world;

/// <summary>One record of "data/world/landmarks.json", which says what each field means.</summary>
public sealed class Landmark
{
    public enum Place { ground, floor, water, free, roof, cave, vault, hall, wall, shaft }

    public string area = "MainMap", halo = "", fumes = "", stands = "";
    public string[] things = [];
    public float[] x = [0], z = [1], size = [1], turn = [0], y = [], tilt = [];
    public int count = 1;
    public int? seed;
    public bool row, night, drifts;
    public Place on;
    public float up, glow, haloSize = 7, rock = 8;
}
