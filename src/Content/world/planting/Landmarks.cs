using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.spawning;
using Place = SharkTide.Content.world.planting.Landmark.Place;

namespace SharkTide.Content.world.planting;

/// <summary>Things at chosen places, and what keeps clear of them.</summary>
internal sealed class Landmarks(Ground ground, Scenery scenery, Rooms rooms, Towers towers, Ledges ledges)
{
    /// <summary>Smaller ones take no room from others.</summary>
    private const float Large = 8;

    private readonly List<Landmark> marks = DataFile.Records<Landmark>("world/landmarks.json").FindAll(mark => mark.area == ground.Land.Map.name);
    private readonly SeaFloor floor = new(ground, scenery, rooms);
    private readonly Caves caves = new(ground, scenery);
    private readonly Shelves shelves = new(ground, scenery, rooms, towers, ledges);
    private readonly Volcanoes volcanoes = new(ground, scenery, rooms);
    private readonly Floats floats = new(ground.Land);

    public Bounds[] Afloat => floats.All;

    /// <param name="drifting">Whether this is about those that keep clear of whatever floats already.</param>
    public void Put(bool drifting)
    {
        foreach (var mark in marks)
        {
            if (mark.drifts != drifting) continue;
            // On nothing but the record itself: one more line in the file must not move what others have put there.
            var chance = new Random(Sowing.SeedOf(mark.things[0]) + (mark.seed ?? (int)mark.x[0]));
            for (var i = 0; i < mark.count; i++)
            {
                var share = mark.row ? i / MathF.Max(1, mark.count - 1) : chance.NextSingle();
                Put(mark, mark.row ? mark.things[i % mark.things.Length] : chance.Pick(mark.things), float.Lerp(mark.x[0], mark.x[^1], share), chance);
            }
        }
    }

    private void Put(Landmark mark, string prop, float x, Random chance)
    {
        var pose = PoseOf(mark, prop, x, chance);
        if (mark.on == Place.vault && !caves.HasVault(x)) return;
        if (mark.drifts && !floats.Drift(prop, ref pose)) return;
        if (!MayStand(mark, prop, pose)) return;
        // What hangs in the sky stays over the horizon, too, when seen from below.
        var setting = new Setting(IsAfloat: mark.on == Place.water || mark.on == Place.free && pose.M42 > 0, IsInCave: IsInCave(mark, prop, pose));
        if (prop == "islet") shelves.HoldIslet(ref pose, chance);
        var mesh = Bodies.PropMesh(prop);
        if (prop == Volcanoes.Mountain) mesh = volcanoes.Raise(mark, ref pose);
        else if (mark.on == Place.cave) caves.Put(mark, prop, x, ref pose, setting, chance);
        else if (mark.on != Place.floor) caves.Hang(mark, prop, x, ref pose, setting);
        else if (!floor.Put(mark, prop, x, ref pose, setting)) return;
        var thing = new Rock(mesh, pose);
        if (mark.stands != "") shelves.Raise(mark, pose.Translation, chance);
        if (Props.Is(prop, Kind.arch)) OvergrowArch(thing);
        if (prop == Volcanoes.Mountain) volcanoes.Plant(thing);
        MakeRoom(mark, prop, thing);
        Enliven(mark, thing, setting);
    }

    // ---- where

    /// <summary>So much of what hangs from a roof or stands out from a wall is stuck in that, for a size of 1.</summary>
    private const float RootInRoof = 0.15f, RootInWall = 0.6f, FootInGround = 0.06f;

    /// <summary>So far what spans a shaft goes on in the rock, and so much aside in a metre things on a wall follow the slant of that.</summary>
    private const float EndInRock = 3, SlantedWall = 0.4f;

    private Matrix4x4 PoseOf(Landmark mark, string prop, float x, Random chance)
    {
        var (z, size, turn) = (chance.Among(mark.z), chance.Among(mark.size), chance.Among(mark.turn));
        if (mark.on == Place.floor && Props.IsStone(prop) || mark.on == Place.water) z = MathF.Max(z, Roots.NearestFor(prop, size, turn));
        var height = mark.y.Length > 0 ? chance.Among(mark.y) : 0;
        var tilt = mark.tilt.Length > 0 ? chance.Among(mark.tilt) : 0;
        if (mark.on == Place.shaft)
        {
            var (left, right) = ground.WallsOfCave(new Vector2(x, height));
            (x, size) = ((left + right) / 2, ((right - left) / 2 + EndInRock) / Bodies.PropMesh(prop).High.X);
        }
        var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt * Maths.ToRadians) * Matrix4x4.CreateRotationY(turn * Maths.ToRadians);
        // Right behind the cut rock: further back one sees the slant of the roof, and what reaches up there would seem to end before it. Walls are lost there.
        if (mark.on >= Place.vault) z -= new Rock(prop, pose).Box.Low.Z;
        var at = mark.on switch
        {
            Place.water => new Vector3(x, 0, z),
            Place.free or Place.shaft => new Vector3(x, height, z),
            Place.floor => ground.At(x, z),
            Place.roof => ground.RoofAt(x, z) + new Vector3(0, RootInRoof * size, 0),
            Place.cave => ground.FloorOfCave(x, z),
            Place.hall => (ground.FloorOfCave(x, z) + ground.RoofOfCave(x, z)) / 2,
            Place.wall => ground.WallOfCave(new Vector2(x, height), RootInWall * size).XY0() with { Z = z },
            Place.vault => ground.RoofOfCave(x, z) + new Vector3(0, RootInRoof * size, 0),
            _ => ground.Behind(new Vector2(x, ground.Land.GroundBelow(new Vector2(x, ground.Land.Map.top - 1))), z),
        };
        at.Y += mark.up - (mark.on <= Place.floor ? FootInGround * size : 0);
        if (mark.on == Place.wall)
        {
            // They grow to the right, and stand on a slanted wall as on an upright one.
            var away = ground.Land.AwayAt(at.XY());
            if (away.X < 0) pose *= Matrix4x4.CreateScale(-1, 1, 1);
            pose.M21 -= pose.M22 * Math.Clamp(away.Y / away.X, -SlantedWall, SlantedWall);
        }
        return pose * Matrix4x4.CreateTranslation(at);
    }

    /// <summary>
    /// Chimneys have wide roots, which come out of a slope, and so do pools of lava. A ship's funnel would hang level before it. The bones of a small fish lie
    /// flat, and a chair is low: a slope would cover all but a skull, or some cloth.
    /// </summary>
    private const float LevelForChimney = 0.92f, LevelForBones = 0.97f;

    private bool MayStand(Landmark mark, string prop, in Matrix4x4 pose)
    {
        var level = Props.Is(prop, Kind.wide) ? LevelForChimney : mark.on == Place.floor && Props.Is(prop, Kind.flat) ? LevelForBones : -1;
        // What is large would stand in another one.
        var room = new Rock(prop, pose).Box;
        return ground.SlopeAround(pose.Translation) >= level && !(room.Size.Y > Large && rooms.Standing.Exists(other => other.Overlaps(room)));
    }

    private bool IsInCave(Landmark mark, string prop, in Matrix4x4 pose) => mark.on is Place.cave or >= Place.vault
        || ground.Land.Map.isClosed && Props.IsHewn(prop)
        || mark.on == Place.free && pose.M43 < Slope.HallDepth && ground.Land.Buried(pose.Translation.XY()) > Roots.MouthOfCave;

    /// <summary>Corals of the towers nearby grow on top of an arch.</summary>
    private void OvergrowArch(Rock arch)
    {
        if (rooms.Sights.Lines.Find(line => line.from < arch.Pose.M41 && line.to > arch.Pose.M41) is not { } line) return;
        for (var side = -1; side <= 1; side++)
            ledges.Overgrow(line, arch, Vector3.Transform(new Vector3(1.6f * side, Rocks.HeightOfArch - 0.4f * MathF.Abs(side), 0), arch.Pose),
                new Vector2(1.6f, 0.8f), 4);
    }

    private const float RoomBefore = 5;
    private const Kind cut = Kind.mushroom | Kind.crystal | Kind.pipes;

    private void MakeRoom(Landmark mark, string prop, Rock thing)
    {
        var (room, isClosed) = (thing.Box, Props.Is(prop, Kind.closed));
        if (room.Size.Y > Large || isClosed) rooms.Large.Add(room);
        if (mark.on == Place.floor && room.Size.X > Large && !Props.Is(prop, Kind.head))
        {
            // Boulders, heads of coral and peaks of ice would stand in what lies there, such as the bones of a whale, or hide its head.
            var before = new Bounds(room.Low - new Vector3(0, 0, RoomBefore), room.High);
            scenery.All.RemoveAll(other => other.Is(Kind.lump) && other.Box().Overlaps(before));
            rooms.Stones.Add(new Vector3(room.Centre.X, room.Centre.Z, MathF.Max(room.Extents.X, room.Extents.Z)));
        }
        if (Props.Is(prop, Kind.face)) rooms.Faces.Add(room);
        if (isClosed) ClearInside(thing);
        if (isClosed && mark.on == Place.floor) rooms.Standing.Add(room);
        // Of a mushroom in a knoll one would see half a cap, and no stem.
        if (mark.on is Place.floor or Place.cave && room.Size.Y > Large && !Props.Is(prop, cut) || Props.Is(prop, Kind.hill)) ClearCaps(thing);
        if (mark.on is Place.water or Place.free) floats.Add(room, mark.drifts);
        if (Props.IsIce(prop) && room.Size.Y > Large) floats.AddIce(room);
    }

    /// <summary>A ring or a stem would cut through what stood there before. Asked for a cap, this would take away the cap itself.</summary>
    private void ClearCaps(Rock thing)
    {
        var (room, points) = (thing.Box, Array.ConvertAll(thing.Mesh.Points, point => Vector3.Transform(point, thing.Pose)));
        scenery.All.RemoveAll(cap => cap.Is(cut) && cap.Box() is var box && box.Overlaps(room) && Array.Exists(points, box.Contains));
    }

    /// <summary>Nothing grows inside: it would come out through a deck, a shell or a face.</summary>
    private void ClearInside(Rock thing)
    {
        Matrix4x4.Invert(thing.Pose, out var inside);
        var (middle, half) = ((thing.Mesh.High + thing.Mesh.Low) / 2, (thing.Mesh.High - thing.Mesh.Low) / 2);
        scenery.All.RemoveAll(other =>
        {
            if (!other.Is(Kind.grows)) return false;
            var away = (Vector3.Transform(other.Pose.Translation, inside) - middle) / half;
            if (away.X * away.X + away.Z * away.Z < 1 && MathF.Abs(away.Y) < 1.5f) return true;
            if (!other.Is(Kind.bells)) return false;
            // Of bellflowers with their bells inside one would see a post that holds it up.
            var top = (Vector3.Transform(Vector3.Transform(other.Mesh.High with { X = 0, Z = 0 }, other.Pose), inside) - middle) / half;
            return MathF.Max(MathF.Abs(top.X), MathF.Max(MathF.Abs(top.Y), MathF.Abs(top.Z))) < 1;
        });
    }

    /// <summary>They come from its top.</summary>
    private void Enliven(Landmark mark, Rock thing, Setting setting)
    {
        var (name, pose) = (thing.Mesh.Name, thing.Pose);
        var top = Vector3.Transform(new Vector3(0, thing.Mesh.High.Y, 0), pose);
        // A lamp hangs from what is highest, such as a mast.
        if (mark.night)
        {
            var at = Vector3.Transform(thing.Mesh.Points.MaxBy(static point => point.Y), pose) - Vector3.UnitZ;
            scenery.Lights.Own(at, name);
            scenery.Lights.AddNightly(at, mark.haloSize, mark.halo, setting);
        }
        // That of a crater rises behind its far brim: before it, one would not see how deep the crater is.
        var isCrater = Props.Is(name, Kind.crater);
        var light = top + Vector3.UnitZ * (isCrater ? 0.25f * pose.M22 : -1);
        if (mark.halo != "" && !mark.night)
        {
            // Where a crystal finds no hold, corals may grow in its place, which have no such light.
            if (!Lights.Has(name) || Props.Is(name, Kind.crystal)) scenery.Lights.Own(light, Props.IsTower(name) ? "" : name);
            scenery.Lights.Add(light, mark.haloSize, mark.halo, setting: setting);
        }
        if (mark.fumes == "") return;
        var from = isCrater ? Vector3.Transform(new Vector3(0, FireMountains.Lake, 0), pose) : top;
        scenery.Fumes.Add((pose, new Planted.Vent(mark.fumes, from, setting.IsAfloat), light));
    }
}
