/*
 * Registers one menu template for each player shark, and answers how long a shark is when its
 * place before the camera is worked out. A template's builder puts the logic on the root and the
 * visible body on a model below it, then adds a crate or a brain for the few kinds that need one.
 * From then on Hovering owns the model's position and angles and writes both anew in each frame,
 * so other code should move the root. The stats come from the SharkStats template, which must list
 * every player shark.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.menu;

/// <summary>The sharks of the menus: the bodies of the run, with nothing of what lets them swim and eat.</summary>
internal static class MenuSharks
{
    /// <summary>Turned a little towards the player, so that the face is seen.</summary>
    private const float Turned = 36;

    /// <summary>From aside the wing of a hammerhead looks like the beak of a swordfish: it shows its back as well.</summary>
    private const float HammerTurned = 50, HammerRolled = -18;

    [Registers]
    private static void Register()
    {
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
        {
            // The lambda captures a variable, not its value, and a for loop has only one for all
            // its rounds. Without this copy, builders that run after the loop would all see the
            // value at which it ended.
            var type = shark;
            Templates.Register("Prefabs/MenuSharks/PF_MenuShark" + type, root => Build(root, type));
        }
    }

    private static SharkStats.Stats Stats(SharkType shark) =>
        Templates.Get("Prefabs/Managers/SharkStats")!.Get<SharkStats>()!.m_catalogue.Find(s => s.sharkType == shark)!;

    /// <summary>Metres from nose to tail, as the menu shows it.</summary>
    public static float LengthOf(SharkType shark)
    {
        var stats = Stats(shark);
        // The size is one growth step above the smallest: from 2 to 4 metres with 10 steps gives
        // 2.2. Without any steps, Max prevents a division by zero and the result is the full size.
        var metres = Maths.Lerp(stats.sizeMetresMin, stats.sizeMetresMax, 1f / Math.Max(1, stats.growthPerLevel.Length));
        // The look's length belongs to a model of actualModelSizeMetres, so it is scaled by the
        // ratio: 2.2 metres on a model of 4 gives 0.55 of that length.
        return SharkLooks.Get(shark.ToString()).Length * metres / stats.actualModelSizeMetres;
    }

    private static void Build(Thing root, SharkType type)
    {
        var shark = root.Add<Menu_Shark>();
        shark.m_sharkType = type;
        root.Add<AttachPointController>();
        var look = SharkLooks.Get(type.ToString());
        var pose = look.Hammer > 0 ? new Vector3(HammerRolled, HammerTurned, 0) : new Vector3(0, Turned, 0);
        var model = shark.m_model = new Thing("SharkModel", root) { LocalAngles = pose };
        var body = Bodies.Shark(model, look);
        shark.m_renderer = body.GetBelow<SkinnedView>(withInactive: true);
        shark.m_sharkSiluette = new Material("silhouette", "secret");
        // Hovering needs the pose as well, because it overwrites the model's angles in each frame
        // and would otherwise lose the turn given above.
        var hovering = model.Add<Hovering>();
        (hovering.Length, hovering.Pose) = (look.Length, pose);
        if (type == SharkType.box) AddCrate(root);
        // The robo gets a brain whatever its stats say about being secret.
        if (Stats(type).isSecretShark || type == SharkType.robo) AddBrain(root, model, type);
    }

    private static void AddBrain(Thing root, Thing model, SharkType type)
    {
        var brain = root.Add<SecretSharkBrain>();
        brain.sharkType = type;
        new Thing("Weight", root).Add<Body>().Kinematic = true;
        // Makes an effect that does not play by itself; something has to start it.
        ParticleView Effect(string name, string preset, Thing under, Vector3 at)
        {
            var effect = new Thing(name, under, at).Add<ParticleView>();
            (effect.Preset, effect.PlaysAtOnce) = (ParticlePreset.Find(preset), false);
            return effect;
        }
        if (type is SharkType.xeno or SharkType.alien)
            brain.sfx_electricity = Effect("Electricity", "menuSparks", model, default);
        if (type != SharkType.robo) return;
        var length = SharkLooks.Get("robo").Length;
        // Offsets are shares of the body's length, so the jets stay at the same spot of the body:
        // at length 2 they sit at x -0.4 and z -0.3 or 0.3.
        Effect("FireJet1", "menuJet", model, new Vector3(-0.2f, 0, -0.15f) * length);
        Effect("FireJet2", "menuJet", model, new Vector3(-0.2f, 0, 0.15f) * length);
    }

    private static void AddCrate(Thing root)
    {
        var crate = new Thing("crate", root);
        var rig = new Rig(new BoneRest("Crate", -1, Vector3.Zero));
        var bones = rig.MakeBones(crate);
        Bodies.Prop(bones[0], "crate");
        var player = crate.Add<ClipPlayer>();
        // Both clips begin and end upright. The idle sine takes exactly 2 seconds, so the loop has
        // no jump; the shake fades evenly, from a swing of 9 to 4.5 after 0.3 seconds and none at
        // 0.6.
        player.Bind(new ClipSet(rig,
            new Clip("crate idle", 2, Wrap.Loop, static (pose, time) => pose.Turn(0, 0, 0, 2 * MathF.Sin(time * MathF.PI))),
            new Clip("crate shake", 0.6f, Wrap.Once, static (pose, time) => pose.Turn(0, 0, 0, 9 * MathF.Sin(time * 52) * (1 - time / 0.6f)))),
            bones, "crate idle");
        root.Add<SharkBoxBrain>();
    }

    /// <summary>Floats on the spot, and looks where the player points.</summary>
    private sealed class Hovering : Component
    {
        private const float Rise = 0.025f, Lean = 2.5f, LookAside = 9, LookUp = 6;

        /// <summary>Share of its length by which it swims higher in the shop, so that its belly clears the shelf.</summary>
        private const float AboveShelf = 0.085f;

        [Stored] public float Length;
        [Stored] public Vector3 Pose;

        private float phase, lifted, untilSnap = 1.5f;
        private Vector2 looks;
        private ClipPlayer? clips;

        protected override void Wake()
        {
            // Derived from the id, so that sharks side by side do not bob in step.
            phase = Contour.Noise(Thing.Id) * MathF.Tau;
            clips = Thing.GetBelow<ClipPlayer>(withInactive: true);
        }

        protected override void Frame()
        {
            if (!Window.IsOpen) return;
            Snap();
            var time = (float)Clock.Now + phase;
            // Counted in half pictures from the middle: on a width of 1920 the pointer at 1440
            // gives 0.5. The clamp below holds it within 1 when the pointer leaves the window.
            var wanted = (Input.Pointer - Interface.Size / 2) / (Interface.Size / 2);
            // Goes a part of the remaining way, about a twentieth per frame at 60 frames a second.
            // Math.Min keeps a long frame from overshooting.
            looks += (Vector2.Clamp(wanted, -Vector2.One, Vector2.One) - looks) * Math.Min(1, Clock.RealDelta * 3);
            var isInShop = MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu && menu.GetSubPanel() == UIMenu_Main.ESubPanel.SharkEquip;
            lifted += ((isInShop ? AboveShelf * Length : 0) - lifted) * Math.Min(1, Clock.RealDelta * 8);
            Thing.LocalPosition = new Vector3(0, (MathF.Sin(time * 1.1f) * Rise + lifted) * Thing.LocalScale.X, 0);
            Thing.LocalAngles = Pose + new Vector3(0, -looks.X * LookAside, MathF.Sin(time * 0.8f) * Lean + looks.Y * LookUp);
        }

        /// <summary>Now and then it shows its teeth.</summary>
        private void Snap()
        {
            // The order counts: time runs down only for a shark that has an attack clip.
            if (!clips.Alive() || clips["attack"] is not { } bite || (untilSnap -= Clock.RealDelta) > 0) return;
            // Each bite takes two rounds. The first starts it and waits for 85 percent of its
            // length; the second finds it on and fades back to swimming before it has run out.
            if (!bite.On) { clips.CrossFade("attack", 0.15f); untilSnap = bite.Length * 0.85f; return; }
            clips.CrossFade("swim", 0.3f);
            untilSnap = 4 + 5 * Contour.Noise((int)(Clock.RealNow * 7));
        }
    }
}
