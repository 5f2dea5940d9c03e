/*
 * Checks the telemetry and session library through the public calls the game makes: initialise,
 * configure, create a facade, open a session, then push and pop events. The helpers keep that
 * order and share the facade field, which Open fills and Push and Pop use. Events either reach a
 * file with one JSON object to a line, or are held back and handed over as a blob that the next
 * start passes in again. The last tests look at who owns the library's objects and how its ids,
 * texts and vectors behave.
 */
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using KelServices;
using SharkTide.Outside.common;
using SharkTide.Outside.telemetry;
using Text = KelServices.String;

namespace SharkTide.GameTests;

public sealed class ServicesLibraryTests : FreshGame
{
    private const string Id = "0f8fad5b-d9cb-469f-a165-70867728950e";

    private Facade facade = null!;

    private static ServicesLibrary Library => Parties.Get<ServicesLibrary>();

    /// <summary>
    /// The library has to be initialised before it is configured. Of the custom events just "kept"
    /// is listed, so it outlasts being held back while "not kept" is lost. The byte limit bounds
    /// the blob of unsent events.
    /// </summary>
    private static ConfigureResult Configure(string sku = "sku", uint mostBytes = 16384)
    {
        kelservices.initializeSdk();
        var events = new GameConfigEvent("v", sku, new Vector_EventTypeInfo { new(EventType.Custom, "kept") }, """{"z":1,"a":2}""", new Text(), mostBytes);
        return kelservices.configureSdk(new GameConfig(new KelServices.ApplicationId(Id), "1.0", OnlineAccessContext.Standard, events));
    }

    /// <summary>
    /// Creating the session leaves it in progress, and the three frames give it time to open or
    /// fail. The blob carries what an earlier start could not send.
    /// </summary>
    private AsyncResult_Empty Open(string blob = "", uint mostBytes = 16384)
    {
        Assert.Equal(ConfigureResult.Success, Configure(mostBytes: mostBytes));
        facade = new Facade();
        var session = facade.createSession(new PlayerCredentialsSilent(), new Vector_String(), new Vector_String(), new EventsParams("{}", blob));
        Assert.True(session.isProcessing());
        Frames(3);
        return session;
    }

    private void Push(string name, int number = 0) => facade.getEventClient()!.pushEvent(new EventInfoCustom(name, $$"""{"n":{{number}}}"""));

    /// <summary>
    /// Takes the blob received last and returns the present one, empty when nothing is held back.
    /// No frames are run, so wait has to finish within the current frame.
    /// </summary>
    private string Pop(string previous)
    {
        using var result = facade.getEventClient()!.popUnsentEvents(previous);
        Assert.True(result.wait());
        return result.getResult().getUtf8();
    }

    private static List<ValueMap> Written()
    {
        FileWriter.Finish();
        return [.. File.ReadAllLines(OutsideFolder.File("telemetry.jsonl")!).Select(Json.ReadObject)];
    }

    [Fact]
    public void A_session_writes_its_start_and_every_event_and_the_profile_outlives_it()
    {
        Assert.Equal(ConfigureResult.KelvaneGameSkuIsEmpty, Configure(sku: ""));
        Assert.True(Open(blob: "[damaged").hasSucceeded());
        // Empty fields and disabled subtitles are left out, so the language is all that the
        // written line holds.
        facade.getEventClient()!.pushEvent(new EventInfoGameLocalization("", "zh", SubtitlesActivation.Disabled, "", "{}"));
        Assert.Equal(["""game.start {"z":1,"a":2}""", "player.start {}", """game.localization {"menuLanguage":"zh"}"""],
            Written().Select(static line => $"{line["name"]} {Json.Write(line["data"])}"));
        Assert.Equal("", Pop(""));
        var first = facade.getAuthenticationClient()!.getSessionInfo()!;
        var (profile, session) = (first.getProfileId()!.getTextUtf8(), first.getSessionId()!.getTextUtf8());
        Loop.Reset();
        Open();
        var second = facade.getAuthenticationClient()!.getSessionInfo()!;
        Assert.Equal((profile, false), (second.getProfileId()!.getTextUtf8(), session == second.getSessionId()!.getTextUtf8()));
    }

    [Fact]
    public void What_was_held_back_is_popped_in_the_same_frame_and_written_once_after_later_starts()
    {
        var blob = "";
        for (var start = 1; start <= 4; start++)
        {
            Loop.Reset();
            // The fault is set after the restart and for the first two starts alone, so from the
            // third on events can be written.
            if (start <= 2) Faults.Inject("telemetry", "held");
            Open(blob);
            Push("kept", start);
            if (start == 1) Push("not kept");
            // Popping again with the blob just received must neither lose nor double an event,
            // which the four numbers at the end confirm.
            blob = Pop(Pop(blob));
            Assert.Equal(start <= 2, blob != "");
        }
        Assert.Equal([1L, 2L, 3L, 4L],
            Written().Where(static line => line["name"] is "kept" or "not kept").Select(static line => ((ValueMap)line["data"]!)["n"]));
    }

    [Fact]
    public void A_full_blob_keeps_the_newest_events()
    {
        Faults.Inject("telemetry", "held");
        Open(mostBytes: 250);
        // Five events do not fit into 250 bytes, so the oldest make way until 4 and 5 remain.
        for (var i = 1; i <= 5; i++) Push("kept", i);
        Assert.Equal([4L, 5L], ((List<object?>)Json.Read(Pop(""))!).Select(static line => ((ValueMap)((ValueMap)line!)["data"]!)["n"]));
    }

    /// <summary>
    /// A failed session is done and has a description. "neither" is done without having failed, and
    /// "never" stays in progress. None of the three has session info, and wait returns false for
    /// each.
    /// </summary>
    [Theory]
    [InlineData("fails", false, true)]
    [InlineData("neither", false, false)]
    [InlineData("never", true, false)]
    public void A_session_that_does_not_open_has_no_ids(string fault, bool isProcessing, bool hasFailed)
    {
        Faults.Inject("telemetry", fault);
        var session = Open();
        Assert.Equal((isProcessing, hasFailed, hasFailed, false),
            (session.isProcessing(), session.hasFailed(), session.getDescription() != "", session.wait()));
        Assert.Null(facade.getAuthenticationClient()!.getSessionInfo());
    }

    /// <summary>
    /// The text is made in a method of its own that is not inlined, so no reference lingers in the
    /// caller and the collector can finalise it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static long Dropped() => new Text("dropped").Pointer;

    [Fact]
    public void Owners_release_their_objects_when_disposed_or_finalised_and_views_never()
    {
        var vector = new Vector_EventTypeInfo { new(EventType.Custom, "a") };
        var (view, own, dropped) = (vector[0].Pointer, vector.Pointer, Dropped());
        // An element is a view into memory that the vector owns, so disposing it releases nothing.
        // It goes when the vector is disposed, and a second Dispose does no harm.
        vector[0].Dispose();
        Assert.Throws<ArgumentNullException>(static () => new EventInfoCustom(null));
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Assert.Equal((true, true, false), (Library.Holds(view), Library.Holds(own), Library.Holds(dropped)));
        vector.Dispose();
        vector.Dispose();
        Assert.Equal((false, false, 0), (Library.Holds(view), Library.Holds(own), vector.Pointer));
    }

    [Fact]
    public void Ids_and_texts_are_equal_by_their_text_and_a_changed_vector_ends_its_enumeration()
    {
        KelServices.ApplicationId id = new(Id), same = new(Id);
        Assert.True(id == same && id.GetHashCode() == same.GetHashCode() && id != null && new Text("a") == "a" && new Text("a") != "b");
        var vector = new Vector_EventTypeInfo { new(EventType.Custom, "a"), new(EventType.Custom, "b") };
        using var walk = vector.GetEnumerator();
        Assert.Equal("Enumeration not started.", Assert.Throws<InvalidOperationException>(() => walk.Current).Message);
        Assert.True(walk.MoveNext());
        vector.Add(new(EventType.Custom, "c"));
        // Unlike the enumerator of a List, MoveNext ends quietly here after a change; Current and
        // Reset are the ones that throw.
        Assert.False(walk.MoveNext());
        Assert.Equal("Collection modified.", Assert.Throws<InvalidOperationException>(() => walk.Current).Message);
        Assert.Throws<InvalidOperationException>(walk.Reset);
    }
}
