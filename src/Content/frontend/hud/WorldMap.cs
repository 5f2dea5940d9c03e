using SharkTide.Content.bodies;
using SharkTide.Content.pictures;
using SharkTide.Content.world;
using SharkTide.Content.world.ways;
using Area = AreaTransitionManager.Area;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.frontend.hud;

/// <summary>The map of the main sea, drawn flat from the land itself. It lies at the true places, so the shark is its own marker.</summary>
internal static partial class WorldMap
{
    private const float West = -1000, East = 1430, SkyTop = 200, Bottom = -420;

    /// <summary>From the back to the front. The beam goes through the water: on rock it would look like a ray of light.</summary>
    private enum Sheet { Water, Grid, Sweep, Layers, Land, Things, Bleep, Marker, Pin, Face }

    [Scene("Map")]
    private static void Build()
    {
        var map = new Thing("map");
        Flat(map, "Water", Bodies.Once("map water", Water), Sheet.Water);
        AddLand(map);
        foreach (var portal in PortalRecord.All)
        {
            // The ways to seas that this run has not loaded are not there.
            if (portal.area == Area.MainMap && World.Find(portal.name) != null) Sign(map, "Marker_" + portal.to, portal.at, portal.to);
        }
        var crab = Sign(null, "PF_MapObject_CrabLairPortal", CrabDoors.InSea.XY(), Area.CrabCave);
        foreach (var root in (Thing[])[map, crab, Collectables(), Bleep(), Pin(), Eye()]) root.SetLayerBelow(GameLayers.MapObject);
        if (TreasureChest.m_Instance is not { IsWaiting: true }) return;
        Marker(null, "PF_MapObject_TreasureChest", Curiosities.Chest.XY(), "chest", Emblems.Chest, "MAP_CHEST").SetLayerBelow(GameLayers.MapObject);
    }

    private static MeshView Flat(Thing under, string name, Mesh mesh, Sheet sheet)
    {
        var view = new Thing(name, under).Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, new Material("picture", name));
        return Lay(view, sheet);
    }

    /// <summary>All of it lies behind the shark, however large that is shown.</summary>
    private static MeshView Lay(MeshView view, Sheet sheet)
    {
        view.Material!.Queue += (int)sheet;
        view.Thing.Position = view.Thing.Position.WithZ(40 - (int)sheet);
        return view;
    }

    private static Mesh Water()
    {
        (float Y, string Colour)[] bands =
            [(SkyTop, "58A8E8"), (1, "D8F4FF"), (0.9f, "FFFFFF"), (-0.6f, "FFFFFF"), (-0.7f, "48C8EC"), (-90, "2488D0"), (-220, "1C4CA0"), (Bottom, "141C58")];
        var maker = new MeshMaker();
        foreach (var (y, colour) in bands)
        {
            var left = maker.Corner(new Vector3(West, y, 0), Colour.Hex(colour));
            maker.Corner(new Vector3(East, y, 0), Colour.Hex(colour));
            if (left > 0) maker.Quad(left, left + 1, left - 1, left - 2);
        }
        return maker.Build("map water");
    }

    // ---- markers

    /// <summary>A sign with words, which nothing may hide.</summary>
    public sealed class NamedPlace : Component;

    private static Thing Sign(Thing? under, string name, Vector2 at, Area area) =>
        Marker(under, name, at, area.ToString(), Emblems.Of(area), "MAP_" + area);

    private static Thing Marker(Thing? under, string name, Vector2 at, string key, Shape[] shapes, string caption = "", float size = 1)
    {
        var marker = new Thing(name, under, at.XY0());
        var sign = Lay(Whirls.Card(marker, "Sign", default, 1, Emblems.Paint(key, shapes, caption == "" ? "" : Localization.Get(caption))), Sheet.Marker);
        if (caption != "") sign.Thing.Add<NamedPlace>();
        var sizer = marker.Add<MapObjectResizer>();
        (sizer.m_scaleMaxOrtho, sizer.m_scaleMinOrtho) = (new Vector3(56 * size, 56 * size, 1), new Vector3(13 * size, 13 * size, 1));
        return marker;
    }

    /// <summary>A star for each place of the run from which a collectable comes.</summary>
    private static Thing Collectables()
    {
        var root = new Thing("CollectableItems");
        foreach (var place in App.spawnerManager.Alive() ? App.spawnerManager.allSpawners : [])
        {
            if (place.m_spawnObject.OrNone()?.Get<TypeAttributes>() is not { } kind || !TypeAttributes.IsCollectable(kind.ID)) continue;
            var star = Marker(root, "MapCollectable", place.Thing.Position.XY(), "treasure", Emblems.Treasure, size: 0.6f);
            star.Add<TypeAttributes>().ID = place.m_overrideVariant ? TypeID.collectableItem1 + place.m_overrideVariantValue : kind.ID;
            star.Add<MapObject>();
        }
        return root;
    }

    private static Thing Bleep()
    {
        var bleep = new Thing("radar-bleep");
        Lay(Whirls.Card(bleep, "Ring", default, 16, Whirls.Hoop(Colour.Hex("FFE860"))), Sheet.Bleep);
        var rings = bleep.Add<MapRadarBleeper>();
        rings.m_startScale.Z = 1;
        rings.m_scaleRateMaxOrtho.Z = rings.m_scaleRateMinOrtho.Z = 0;
        return bleep;
    }

    /// <summary>A pin with its portrait above the shark, which is small on a wide map.</summary>
    private static Thing Pin()
    {
        var pin = Marker(null, "MapSharkPin", GameLogic.player?.position.XY() ?? default, "pin", Emblems.Pin, size: 0.8f);
        var sign = pin.GetBelow<MeshView>(withInactive: true)!;
        sign.Thing.LocalPosition += new Vector3(0, 0.56f, 0);
        sign.Thing.LocalScale *= 1.7f;
        sign.Material!.Queue++;
        var face = Lay(Whirls.Card(pin, "Face", default, 0.64f, MapThings.Face(Deza._Instance._SharkStats.currentShark)), Sheet.Face);
        var words = Lay(Whirls.Card(pin, "Words", new Vector3(0, 1.6f, 0), 1.3f, Emblems.Paint("", [], Localization.Get("MAP_SHARK"))), Sheet.Pin);
        words.Material!.Set("_Color", Colour.Hex("FFE860"));
        var side = pin.Add<ShownSide>();
        (side.Arrow, side.Face, side.Words) = (sign.Thing, face.Thing, words.Thing);
        return pin;
    }

    /// <summary>
    /// Where the words would lie under the score, arrow and words stand below the shark; and where that is under the score itself, below
    /// the score.
    /// </summary>
    private sealed class ShownSide : Component
    {
        /// <summary>The words are written below the middle of their card.</summary>
        private const float Displays = 250, WordsInCard = -0.54f, HalfLine = 0.1f, HalfWords = 0.5f, HalfShark = 0.16f, HalfPin = 0.32f, FaceInPin = 0.085f;

        [Stored] public Thing Arrow = null!, Face = null!, Words = null!;

        private float arrowAt, wordsAt;

        protected override void Wake() => (arrowAt, wordsAt) = (Arrow.LocalPosition.Y, Words.LocalPosition.Y + WordsInCard);

        protected override void Frame()
        {
            if (MapCameraController.m_instance?.Get<Camera>() is not { } eye) return;
            float OnScreen(float up) => eye.WorldToScreen(Thing.PointToWorld(new Vector3(0, up, 0))).Y;
            var (shark, lowest) = (OnScreen(0), Interface.Size.Y - Displays);
            var isBelow = OnScreen(wordsAt + HalfLine) > lowest;
            var (way, pushed) = isBelow ? (-1, MathF.Max(0, shark - lowest) / (OnScreen(1) - shark)) : (1, 0);
            Arrow.LocalPosition = Arrow.LocalPosition with { Y = way * arrowAt - pushed };
            Words.LocalPosition = Words.LocalPosition with { Y = way * wordsAt - pushed - WordsInCard };
            Arrow.LocalAngles = new Vector3(0, 0, isBelow ? 180 : 0);
            Face.LocalPosition = Face.LocalPosition with { Y = Arrow.LocalPosition.Y + way * FaceInPin };
            Arrow.On = Face.On = Words.On = shark < Interface.Size.Y;
            if (World.Find<UIHudMapSharkInvaders>() is { } marks) Tell(marks.m_ownSign, eye, way * wordsAt - pushed);
        }

        /// <summary>Marks that lie over all this make room.</summary>
        private void Tell(List<Rect> sign, Camera eye, float words)
        {
            Vector2 OnScreen(float across, float up) => eye.WorldToScreen(Thing.PointToWorld(new Vector3(across, up, 0))).XY();
            sign.Clear();
            if (!Arrow.On) return;
            sign.Add(Rect.Between(OnScreen(-HalfPin, MathF.Min(words, -HalfShark)), OnScreen(HalfPin, MathF.Max(words, HalfShark))));
            sign.Add(Rect.Between(OnScreen(-HalfWords, words - HalfLine), OnScreen(HalfWords, words + HalfLine)));
        }
    }

    // ---- the camera

    private static Thing Eye()
    {
        var eye = new Thing("PF_MapCamera");
        var camera = eye.Add<Camera>();
        camera.IsPerspective = false;
        camera.Depth = 10;
        camera.Clearing = Clearing.Colour;
        camera.Background = Colour.Hex("141C58");
        camera.LayerMask = 1 << GameLayers.MapObject | 1 << GameLayers.Player;
        eye.Add<SoundListener>();
        eye.Add<MapCameraController>().m_controllerCameraSpeed = 9;

        var cell = Bodies.Once("map cell", static () =>
            Picture.Paint(32, 32, static (x, y) => Colour.White.WithAlpha(MathF.Min(x, y) < 0.04f ? 0.13f : 0), repeats: true));
        // The camera may stand near the shark or far from it; what hangs on it stays behind the shark all the same.
        var grid = Whirls.Card(eye, "MapGrid", new Vector3(0, 0, 250), 700, cell);
        grid.Material!.Queue += (int)Sheet.Grid;
        eye.Add<MapGridRetiler>().m_mapGridProjector = grid;

        var sweep = new Thing("RadarSweep", eye, new Vector3(0, 0, 240)) { LocalAngles = new Vector3(-90, 0, 0) };
        sweep.Add<MapRadarSweeper>().m_sweepSpeed = 2;
        var beam = Whirls.Card(sweep, "Beam", default, 210, Whirls.Round("map sweep", 256, static (r, angle) =>
            Colour.Hex("C0FFF0").WithAlpha(0.16f * Maths.Between(0.9f, 0, angle) * Maths.Between(-0.03f, 0, angle) * Maths.Between(1, 0.8f, r))));
        beam.Thing.LocalAngles = new Vector3(90, 0, 0);
        beam.Material!.Queue += (int)Sheet.Sweep;
        return eye;
    }
}
