namespace SharkTide.EngineTests;

/// <summary>What the tests of physics share: quick ways to place things, and somebody who writes down events.</summary>
public abstract class PhysicsGame : FreshGame
{
    protected static List<string> said = [];

    protected PhysicsGame() => said = [];

    /// <summary>Writes "NAME began OTHER" and the like; several objects write into one list.</summary>
    protected class Scribe : Component
    {
        public Contact? Last;
        public Action? Then;

        protected override void ContactBegan(Contact contact) { Last = contact; Note("began", contact.Other); }
        protected override void ContactStays(Contact contact) { Last = contact; Note("stays", contact.Other); }
        protected override void TriggerEntered(Collider other) => Note("entered", other.Thing);
        protected override void TriggerStays(Collider other) => Note("inside", other.Thing);
        protected override void TriggerLeft(Collider other) => Note("left", other.Thing);

        private void Note(string what, Thing other)
        {
            said.Add($"{Thing.Name} {what} {other.Name}");
            Then?.Invoke();
        }
    }

    protected static Thing Ball(string name, Vector3 at, float radius = 0.5f, bool body = true, bool trigger = false, int layer = 18, Thing? under = null)
    {
        var thing = new Thing(name, under, at) { Layer = layer };
        if (body) thing.Add<Body>();
        var ball = thing.Add<SphereCollider>();
        ball.Radius = radius;
        ball.IsTrigger = trigger;
        return thing;
    }

    /// <summary>Ground from left to right at height 0, in many triangles, deep enough for round things.</summary>
    protected static Thing Ground(string name = "ground", int pieces = 20, Func<float, float>? height = null)
    {
        var line = new Vector2[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            var x = i - pieces * 0.5f;
            line[i] = new Vector2(x, height?.Invoke(x) ?? 0);
        }
        var thing = new Thing(name);
        thing.Add<LandCollider>().SetOutline(line, depth: 5);
        return thing;
    }

    /// <summary>Frames of exactly one physics step.</summary>
    protected static void Steps(int count)
    {
        Clock.Scale = Clock.StepSeconds / Clock.FrameSeconds;
        Frames(count);
        Clock.Scale = 1;
    }
}
