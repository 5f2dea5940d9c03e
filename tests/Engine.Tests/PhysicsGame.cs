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
        var mesh = new Mesh { Points = new Vector3[pieces * 2 + 2], Triangles = new int[pieces * 6] };
        for (var i = 0; i <= pieces; i++)
        {
            float x = i - pieces * 0.5f, y = height?.Invoke(x) ?? 0;
            mesh.Points[i * 2] = new Vector3(x, y, -5);
            mesh.Points[i * 2 + 1] = new Vector3(x, y, 5);
            if (i == pieces) break;
            int[] corners = [i * 2, i * 2 + 2, i * 2 + 1, i * 2 + 2, i * 2 + 3, i * 2 + 1];
            corners.CopyTo(mesh.Triangles, i * 6);
        }
        var thing = new Thing(name);
        thing.Add<LandCollider>().Mesh = mesh;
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
