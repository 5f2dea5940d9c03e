public sealed partial class LocalNotificationsManager
{
    /// <summary>When a notification comes, to whom, and what it says.</summary>
    public sealed class NotifDefs
    {
        public ECategories Category;
        /// <summary>
        /// Sku and Category together identify a notification; TID is the key of its localized
        /// message.
        /// </summary>
        public string Sku = "", TID = "";
        public bool Enabled;
        /// <summary>
        /// The delay is added to the start time; the higher Priority is kept first when a day is
        /// thinned out.
        /// </summary>
        public int DelayedSeconds, Priority;
        public ETimeStart TimeStart = ETimeStart.AppStarted;
        public ValueMap? Criteria;

        public NotifDefs() { }

        /// <summary>From the configuration's keys that begin with this path.</summary>
        public NotifDefs(ECategories category, string sku, RemoteConfigManager provider, string path)
        {
            (Category, Sku) = (category, sku);
            // Off by default, so the configuration has to switch a notification on.
            Enabled = provider.GetVariableBoolean(path + "Enabled", false);
            DelayedSeconds = MyUtils.TimeToSeconds(provider.GetVariableString(path + "DelayTime", "0s"));
            Priority = provider.GetVariableInt(path + "Priority", 1);
            TID = provider.GetVariableString(path + "TID", "");
            // An empty or unknown name leaves AppStarted in place.
            if (Enum.TryParse<ETimeStart>(provider.GetVariableString(path + "TimeStart", ""), ignoreCase: true, out var start)) TimeStart = start;
            // A value of another type becomes null, which MeetsCriteria takes as no conditions.
            Criteria = provider.GetVariableObject(path + "Criteria", null) as ValueMap;
        }

        /// <summary>
        /// Retention with sku "day1" gives "Retention_day1". CancelAll joins these names with
        /// commas, so a sku must not contain one.
        /// </summary>
        public string categoryAndSku => $"{Category}_{Sku}";
    }

    /// <summary>One notification that is planned.</summary>
    public sealed class NotifEntry(NotifDefs def)
    {
        public NotifDefs def = def;
        /// <summary>
        /// Local time, as it is compared with Clock.LocalNow.
        /// </summary>
        public DateTime notifyAt;
        public string title = "", message = "#message#";
        /// <summary>
        /// Set on all entries when planning starts, cleared by SetNotification, and set again by
        /// ThinOut on those that must give way.
        /// </summary>
        public bool toBeRemoved;
    }
}
