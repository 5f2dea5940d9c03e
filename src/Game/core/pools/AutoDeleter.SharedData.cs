public sealed partial class AutoDeleter
{
    /// <summary>What a group of deleters has in common: its times, and one material that fades for all of them.</summary>
    public sealed class SharedData(float lifeTime, float fadeTime)
    {
        public readonly float m_lifeTime = lifeTime;
        public readonly float m_fadeTime = fadeTime;
        private bool m_released;
        private int m_retainStack;

        public bool IsReleased => m_released;

        /// <summary>Made when the first of the group begins to fade.</summary>
        public Material? FadeMaterial { get; set; }

        public void Retain()
        {
            if (m_released) { ZELK.ZELKLogger.LogError("Shared data was retained after it was released"); return; }
            m_retainStack++;
        }

        public void Release()
        {
            m_retainStack--;
            if (m_retainStack > 0 || m_released) return;
            m_released = true;
            FadeMaterial = null;
        }
    }
}
