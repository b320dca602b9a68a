import { useState } from 'react';
import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { PosterTemplate } from '../../api/records/storeActivities';
import {
  BottomBar,
  ListScreen,
  NavigationService,
  Pill,
  ShownError,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import { byKey, isSameKey } from '../../core/CommonUtils';
import { session, setUserInfo } from '../../core/store';
import type { PosterFlow } from './posters/flow';
import { TemplateCard } from './posters/TemplateCard';

/** Keeps the design for the preview; the session tells from both lists whose user this is. */
function keepDesign(design: string) {
  const { zyPartInfo, fxPartInfo } = session();
  return setUserInfo({ templatePosterInfo: JSON.parse(design), zyPartInfo, fxPartInfo });
}

/** The posters that the maker has made for an activity of this kind, and the way to one's own. */
export default function SelectActivityTemplate() {
  const flow = useParams<PosterFlow>();
  const { shopInfoId = '', activityTypeId, selectId } = flow;
  const [picked, pick] = useState<Id | undefined>(selectId);

  function preview(templates: PosterTemplate[]) {
    const template = byKey(templates, picked, 'id');
    if (!template) throw new ShownError('请先选择活动模板');
    keepDesign(template.templateConfiguration);
    NavigationService.navigate('PosterPreview', {
      ...flow,
      activityTypeName: template.templateName,
      templateId: template.id,
    });
  }
  return (
    <ListScreen<PosterTemplate>
      title="选择活动模板"
      load={(_, pageNo) =>
        pages(api.exclusiveActivity_findPosterTemplatePagend_GET, {
          pageNo,
          pageSize: 1000,
          templateName: '',
          shopInfoId,
          activityTypeId,
        })
      }
      row={template => (
        <TemplateCard
          template={template}
          on={isSameKey(template.id, picked)}
          onPick={() => pick(template.id)}
        />
      )}
      empty="暂无数据"
      emptyText="暂无活动模板哦~"
      footer={templates => (
        <BottomBar>
          <Pill
            plain
            label="自定义海报"
            onPress={() => NavigationService.navigate('CustomPoster', flow)}
            style={s.uf1}
          />
          <Pill label="预览海报" onPress={() => preview(templates)} style={s.uf1} />
        </BottomBar>
      )}
    />
  );
}
