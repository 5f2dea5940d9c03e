using ZELK.Server;

namespace QZM;

/// <summary>Asks the partner whether a name may be used.</summary>
public sealed class SensitiveTextChecker : IDisposable
{
    private const int FramesOfPatience = (int)(Answers.MostSeconds / Clock.FrameSeconds + 0.5f);

    private Action<Error?>? checkCallback;
    private int question;

    public SensitiveTextChecker() => Bus.RegisterEvent(QZMEvents.UpdatePlayerUserName, OnUpdatePlayerUserName);

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    public void Dispose() => Bus.DeregisterEvent(QZMEvents.UpdatePlayerUserName, OnUpdatePlayerUserName);

    /// <summary>Calls back once, without an error when the name is accepted. A question that is still open is dropped.</summary>
    public void check(string text, Action<Error?> callback)
    {
        checkCallback = callback;
        var asked = ++question;
        Answers.Later(() => { if (asked == question) Answer(TextKey.unknownError); }, FramesOfPatience);
        IAPCNManager.Instance.EditNickName(text);
    }

    public void OnUpdatePlayerUserName(QZMEvents eventType, object?[]? mParams) => Answer(mParams switch
    {
        null or [] or [UsernameCallbackData { status: "0" }, ..] => null,
        [UsernameCallbackData { status: not "1" }, ..] => TextKey.sensitiveText,
        _ => TextKey.unknownError,
    });

    private void Answer(string? errorKey)
    {
        // Cleared first: the callback may ask about the next name.
        (var callback, checkCallback) = (checkCallback, null);
        callback?.Invoke(errorKey == null ? null : new Error(Localization.Get(errorKey)));
    }
}
